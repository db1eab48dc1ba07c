namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// An animal on a toy balloon sinks beside him all the way down, cheers him on, and is never far behind. Once it is over it flies home: others wait
/// at the goal.
/// </summary>
public sealed class Balloonist : Component
{
    private const float Following = 9, Sway = .12f, SwayPace = 1.7f, Lean = 7, Home = 9, Haste = 7;

    private static readonly StateTable Moves = new StateTable().Add("Happy", PetClips.Happy);

    /// <summary>The left edge of the picture belongs to the counters, and to what flies there.</summary>
    private static readonly (PetKind Kind, Vector3 Seat, Rgba Colour, float Size)[] All =
        [(Pets.Bunny, new(-1.2f, 1.45f, .7f), Palette.Pink, .9f), (Pets.Fox, new(1.5f, 1.35f, .4f), Palette.Blue, 1.05f)];

    private float height, lowest, phase, risen;

    public required PileDelveEngine Engine { get; init; }
    public required Vector3 Seat { get; init; }

    public static IEnumerable<SceneObject> Build(PileDelveEngine engine)
    {
        foreach (var (kind, seat, colour, size) in All)
        {
            var pet = Pet.Create(kind);
            pet.Transform.LocalAngles = new(0, 180 + seat.X * 12, 0);
            pet.Add(new Animator(Moves));
            yield return new SceneObject("Balloonist", seat, default, size)
            {
                new Balloonist { Engine = engine, Seat = seat },
                pet,
                new SceneObject("Balloon") { DelveMeshes.ToyBalloon.Drawn(colour) },
            };
        }
    }

    protected override void OnStarted() => (height, lowest, phase) = (Carrier, Carrier, Seat.X);

    protected override void OnLateUpdate()
    {
        lowest = MathF.Min(lowest, Carrier);       // at the goal the picture rises, and they stay with him
        height = height.Nearing(lowest, Following);
        float sway = MathF.Sin(Clock.Time * SwayPace + phase);
        var ball = Engine._ball;
        if (ball._victoryEffect.ActiveSelf || !ball.Object.ActiveSelf) risen = MathF.Min(Home, risen + (1 + risen) * Haste * Clock.Delta);
        Transform.Position = Seat + new Vector3(0, height + risen + sway * Sway, 0);
        Transform.LocalAngles = new(0, 0, sway * Lean);
    }

    private float Carrier => Engine._ball._cameraParent.Position.Y;
}
