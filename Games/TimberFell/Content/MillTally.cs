/*
 * Shows the progress of the level in two ways: as boards stacked beside the mill and as bars over
 * its roof and on the gate. OnGate makes the gate's bar, which Build then needs, together with the
 * bar it makes over the roof. All boards are created at the start with no size; each update reads
 * LevelProgress, moves the bars towards it and lets Pile show or hide boards. When the progress is
 * full, the plate over the roof shrinks away.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones;

/// <summary>
/// What has come of the sold logs: boards that pile up beside the mill, and a bar that fills until the gate opens, over the roof as on the gate.
/// </summary>
public sealed class MillTally : Component
{
    private const int Layers = 6, BoardsPerLayer = 4, MostAtOnce = 3;
    private const float Aside = 1.55f, Gap = 0.205f, Rise = 0.075f, FlightSeconds = 0.4f, FlightHeight = 0.8f, FillPerSecond = 7, HideSeconds = 0.4f;

    private static readonly Vector3 Saw = new(0, 0.7f, 0);

    public required TriggerZonesEngine Zones { get; init; }
    public required BarFace[] Bars { get; init; }
    public required Transform Plate { get; init; }

    private readonly List<SceneObject> boards = [];
    /// <summary>
    /// How many boards are shown: those with an index below it lie there, the others have scale 0.
    /// Pile alone changes it.
    /// </summary>
    private int lying;
    private bool isDone;

    /// <summary>On which side of the mill they lie: -1 left, 1 right.</summary>
    public int Side
    {
        // Read back from the position, so it is 0 as long as the boards stand at X 0. The setter
        // expects -1 or 1, as the value is also multiplied into the distance.
        get => MathF.Sign(Transform.LocalPosition.X);
        set => Transform.LocalPosition = new(value * Aside, 0, 0.05f);
    }

    public static SceneObject Build(TriggerZonesEngine zones, BarFace gateBar, out MillTally tally, out SceneObject plate)
    {
        // The plate is not hung under the boards but handed out for the caller to place, as it
        // belongs over the roof and not at the side.
        plate = OverRoof(out var bar);
        tally = new() { Zones = zones, Bars = [bar, gateBar], Plate = plate.Transform };
        return new SceneObject("Boards") { tally };
    }

    /// <summary>Painted on the board over the gate, so that it is read also by who stands right before it: wood fills it.</summary>
    public static SceneObject OnGate(out BarFace bar)
    {
        bar = new() { IsHealth = true, LowHealth = 0, Tone = Theme.Treat };
        Label share = new("", Theme.OnColour(27, Theme.Treat));
        return new SceneObject("Until It Opens", Lumberyard.GateBoard)
        {
            new WorldPanel { FacesCamera = false, Nearness = .2f }, new HowFar { Bar = bar, Text = share },
            new SceneObject("Whole", RectTransform.At(Anchor.Centre, 0, 0, 124, 46))
            {
                new SceneObject("Bar", RectTransform.At(Anchor.Centre, 0, 0, 116, 32)) { bar },
                Widgets.Icon(RectTransform.At(Anchor.Centre, -38, 2, 44, 44), "Log"),
                new SceneObject("Share", RectTransform.At(Anchor.Centre, 16, 1, 80, 34)) { share },
            },
        };
    }

    /// <summary>A bar with a sign at its end: what it is about.</summary>
    private static SceneObject OverRoof(out BarFace bar)
    {
        bar = new() { IsHealth = true, LowHealth = 0, Tone = Theme.Treat };
        // One group serves both: it sits on "Whole", and BelowCounters gets hold of it.
        var group = new CanvasGroup { BlocksTouches = false };
        Label share = new("", Theme.Floating(30, Theme.Treat));
        return new SceneObject("Until The Gate Opens", new Vector3(0, 1.72f, 0))
        {
            new WorldPanel { Nearness = 1 }, new BelowCounters { Group = group, Half = .13f }, new HowFar { Bar = bar, Text = share },
            new SceneObject("Whole", RectTransform.At(Anchor.Centre, 0, 10, 180, 70))
            {
                group, new SceneObject("Bar", RectTransform.At(Anchor.Centre, -12, -10, 126, 17)) { bar },
                Widgets.Icon(RectTransform.At(Anchor.Centre, 64, -6, 46, 46), "Door"),
                new SceneObject("Share", RectTransform.At(Anchor.Centre, -12, 17, 126, 34)) { share },
            },
        };
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < Layers * BoardsPerLayer; i++)
        {
            var board = new SceneObject("Board", PlaceOf(i), TurnOf(i), scale: 0)
            {
                Lumberyard.Board.Drawn(i % 3 == 1 ? Palette.SandLight : Palette.Cream),
            };
            boards.Add(board);
            Object.Add(board);
        }
    }

    protected override void OnUpdate()
    {
        // Held to 0 to 1, so that Pile never asks for more boards than there are.
        float done = Math.Clamp(Zones.LevelProgress, 0, 1);
        // Close to the goal a bar is set to it exactly; from then on the two are equal and the bar
        // is left alone.
        foreach (var bar in Bars)
            if (bar.Share != done)
                bar.Share = MathF.Abs(done - bar.Share) < 0.002f ? done : bar.Share.Nearing(done, FillPerSecond);
        // Rounded down: half of the 24 boards is 12, at 0.99 there are 23, and the last one comes
        // only with full progress.
        Pile((int)(done * boards.Count));
        // Goes on only when full has just been reached or lost, so the tween starts once for each
        // change and not in every frame.
        if (done >= 1 == isDone) return;
        isDone = !isDone;
        Plate.KillTweens();
        Plate.TweenScale(isDone ? 0 : 1, HideSeconds).Ease(isDone ? Ease.InBack : Ease.OutBack);
    }

    private void Pile(int wanted)
    {
        if (wanted == lying) return;
        // From 5 to 7 both boards fly over from the saw; from 0 to 12 they simply lie there.
        bool isSawn = wanted > lying && wanted - lying <= MostAtOnce;       // otherwise they have lain there since the last visit
        for (; lying < wanted; lying++) Lay(lying, isSawn);
        while (lying > wanted)
        {
            // Counted down first, since lying is one past the topmost board. A flight still under
            // way is stopped, or it would go on moving a hidden board.
            lying--;
            boards[lying].Transform.KillTweens();
            boards[lying].Transform.LocalScale = default;
        }
    }

    private void Lay(int index, bool isSawn)
    {
        var board = boards[index].Transform;
        board.LocalScale = Vector3.One;
        board.LocalPosition = PlaceOf(index);
        if (!isSawn) return;
        // Saw is given in the space of the parent, the board's place in that of this object, hence
        // the difference: on side 1 it starts from (-1.55, 0.7, -0.05).
        board.LocalPosition = Saw - Transform.LocalPosition;
        board.TweenLocalJump(PlaceOf(index), FlightHeight, FlightSeconds);
    }

    /// <summary>Each layer lies across the one below.</summary>
    private static Vector3 PlaceOf(int index)
    {
        // Four boards lie evenly about the middle, from -1.5 to 1.5 gaps. Index 5 is the second
        // board of layer 1: -0.5 * 0.205 = -0.1025 aside and 0.075 up, and as the layer is odd,
        // aside runs along Z.
        float aside = (index % BoardsPerLayer - (BoardsPerLayer - 1) / 2f) * Gap, up = index / BoardsPerLayer * Rise;
        return index / BoardsPerLayer % 2 == 0 ? new(aside, up, 0) : new(0, up, aside);
    }

    /// <summary>
    /// Has to test the layer just as PlaceOf does, or the boards would lie along the row instead of
    /// across it.
    /// </summary>
    private static Vector3 TurnOf(int index) => new(0, index / BoardsPerLayer % 2 == 0 ? 90 : 0, 0);
}
