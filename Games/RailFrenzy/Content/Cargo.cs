/*
 * Builds a wrapped box whose visibility follows one guest, and a plain box that serves as a seat.
 * Build puts the component on an outer object and the box below it, so switching the box off does
 * not stop the check that later brings it back.
 */
namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A present that travels on a seat until somebody wants to sit there.</summary>
internal sealed class Cargo : Component
{
    private const float Size = .5f, BoxHigh = .4f;

    private static readonly (Rgba Paper, Rgba Ribbon)[] Wraps =
        [(Palette.Blue, Palette.White), (Palette.Yellow, Palette.Red), (Palette.Mint, Palette.White), (Palette.Pink, Palette.Violet)];

    public static int Kinds => Wraps.Length;

    public required SceneObject Guest { get; init; }
    public required SceneObject Present { get; init; }

    public static SceneObject Build(SceneObject guest, int kind)
    {
        var (paper, ribbon) = Wraps[kind];
        var present = new SceneObject("Present", scale: Size)
        {
            Treasure.PresentBox.Drawn(paper, ribbon),
            new SceneObject("Lid", new Vector3(0, BoxHigh, 0)) { Treasure.PresentLid.Drawn(paper, ribbon) },
        };
        return new("Cargo") { present, new Cargo { Guest = guest, Present = present } };
    }

    /// <summary>What somebody sits on who wants to look over the others.</summary>
    public static SceneObject Trunk(float high)
    {
        var trunk = new SceneObject("Trunk", new Vector3(0, -high, 0)) { Treasure.PresentBox.Drawn(Palette.WoodLight, Palette.Wood) };
        // Taken as BoxHigh tall, the box is stretched to reach from -high up to 0: .6 high gives a
        // scale of 1.5.
        trunk.Transform.LocalScale = new(Size, high / BoxHigh, Size);
        return trunk;
    }

    protected override void OnUpdate()
    {
        // A guest who is active but has another parent leaves this seat free.
        bool isTaken = Guest != null && Guest.ActiveSelf && Guest.Parent == Object.Parent;
        if (Present.ActiveSelf == isTaken) Present.SetActive(!isTaken);
    }
}
