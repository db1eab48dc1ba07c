namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Animations;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Employees who stay at their station.</summary>
internal static class Cashier
{
    public static readonly Template
        AtCounter = new(static () => InTheWay(Build(Outfit.Chef, ToGuests, 10))),
        AtPackingTable = new(static () => Build(Outfit.Worker(4, Palette.Violet), 0, 60)),
        AtWindow = new(static () => Build(Outfit.Worker(2, Palette.Blue), 90, 40));

    private const float ToGuests = 190, LooksUp = 20;

    private static readonly StateTable Working = new StateTable().Add("Waiting", FigureClips.Idle).AddWhile("isOperating", FigureClips.Work);

    /// <summary>Somebody behind a desk, to whom one talks about upgrades.</summary>
    public static SceneObject AtDesk(int number, Rgba colour, Vector3 place) =>
        new("Post", place) { Build(Outfit.Worker(number, colour), 180, 0) };

    /// <param name="look">Turns the head, so that the face is seen.</param>
    private static SceneObject Build(Outfit outfit, float heading, float look)
    {
        var figure = Figure.Create(outfit, "Employee");
        figure.Transform.LocalAngles = new(0, heading, 0);
        figure.Find("Rig/Hips/Neck")!.Transform.LocalAngles = new(-LooksUp, look, 0);
        var animator = new Animator(Working);
        figure.Add(animator);
        figure.Add(new EmployeeAnimationBehaviour { Animator = animator });
        figure.Add(new ContactShade { Radius = 0.42f });
        return new("Employee") { figure };
    }

    /// <summary>One walks around who stands in the middle of the room; up to the counter, so that nobody gets caught between the two.</summary>
    private static SceneObject InTheWay(SceneObject figure)
    {
        figure.Add(new SceneObject("Solid", angles: new(0, ToGuests, 0))
        {
            new BoxCollider { Size = new(0.4f, 1.5f, 0.9f), Centre = new(0, 0.75f, 0.3f) },
        });
        return figure;
    }
}
