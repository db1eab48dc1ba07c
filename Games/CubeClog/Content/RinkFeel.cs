namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Sounds of the rink: each seat taken is a note higher, a full car honks, and whoever is turned away slips.</summary>
public sealed class RinkFeel : Component
{
    private const float Third = 1.2599f, Fifth = 1.4983f, Shake = .16f, ShakeSeconds = .45f;

    /// <summary>Among equals the finger takes who stands in the middle: at the edge it would be half out of the picture.</summary>
    private const float Aside = .1f;

    private static readonly Vector3 FingerTip = new(0, .75f, -.3f);

    private int _seated;

    public required CubeClogEngine Engine { get; init; }
    public required Walkers Walkers { get; init; }
    public required SoundSource Source { get; init; }
    public required SoundSource Notes { get; init; }

    /// <summary>Shows a new player whom to tap.</summary>
    public required SceneObject Hint { get; init; }

    /// <summary>Where people wait: shakes when somebody finds none free.</summary>
    public required Cell[] Tray { get; init; }

    public required Label Home { get; init; }
    public required Label Gone { get; init; }

    /// <summary>Shown when no car comes any more.</summary>
    public required SceneObject End { get; init; }

    /// <summary>Whom the finger shows to a new player.</summary>
    public Block? Pointed { get; private set; }

    protected override void OnCreated()
    {
        Engine.Tapped += OnTapped;
        Engine.Seated += OnSeated;
        Engine.TurnedAway += _ =>
        {
            Source.Play(SoundBook.Slide);
            foreach (var place in Tray) place.Transform.TweenPunchPosition(new(Shake, 0, 0), ShakeSeconds, 8, 0);
        };
    }

    protected override void OnUpdate()
    {
        Home.SetNumber(Engine.Tally.Home);
        Gone.SetNumber(Engine.Tally.Gone);
        End.SetActive(Engine.IsOver);
        Pointed = null;
        bool isPointing = Hint.ActiveSelf && Engine.CurrentVehicle != null && Walkers.All.Count == 0;
        Hint.Transform.LocalScale = new(isPointing ? 1 : 0);        // or the hand would lie over who has just set out
        if (!isPointing) return;
        var wanted = Engine.CurrentVehicle!.Type;
        float middle = (Engine._gridSize.X - 1) / 2f;
        if (Engine.Blocks.Where(static block => block.CanMove)
            .MinBy(block => CountBefore(block, wanted) + MathF.Abs(block.MyCell!.Coordinates.X - middle) * Aside) is { } next)
        {
            Pointed = next;
            Hint.Transform.Position = next.Transform.Position + FingerTip;
        }
    }

    /// <summary>How many have to leave there before somebody of that colour can; 0 when it is this one.</summary>
    private int CountBefore(Block edge, Block.BlockType wanted)
    {
        var at = edge.MyCell!.Coordinates;
        int nearest = Engine._gridSize.Y;
        foreach (var block in Engine.Blocks)
            if (block.Type == wanted && block.MyCell!.Coordinates is var place && place.X == at.X && place.Y >= at.Y)
                nearest = Math.Min(nearest, place.Y - at.Y);
        return nearest;
    }

    private void OnTapped(Block block)
    {
        Source.Play(block.CanMove ? SoundBook.PickUp : SoundBook.Error, block.CanMove ? 1 : .4f);
    }

    private void OnSeated(Block block)
    {
        Hint.SetActive(false);
        int place = _seated++ % 3;
        Notes.Pitch = place switch { 0 => 1, 1 => Third, _ => Fifth };
        Notes.Play(SoundBook.Star);
        if (place == 2) Source.Play(SoundBook.Car);
    }
}
