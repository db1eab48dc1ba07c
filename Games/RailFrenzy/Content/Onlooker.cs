namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Whoever looks on is in the picture as a whole or not at all: he hides from its edges and from the counters, and makes way for the train, for
/// the next gap, and for what the player holds up.
/// </summary>
internal sealed class Onlooker : Component
{
    private const float Pace = 26, Gone = .45f;

    /// <summary>In units of the canvas, from the upper edge; and from the lower one when the ride is over.</summary>
    private const float Counters = 130, Praise = 300, Buttons = 280;

    /// <summary>What of the engine and of each car must stay free: whoever rides there, from the rim up.</summary>
    private static readonly Vector2 Engine = new(.62f, .95f), Car = new(.5f, .75f);

    private const float Rim = .45f;

    /// <summary>A piece of ground that the player holds up.</summary>
    private static readonly Vector2 Block = new(.6f, .5f);

    /// <summary>What of a gap, and of the piece for it, must be seen.</summary>
    private static readonly Vector2 Track = new(.5f, .8f);

    private GameManager? manager;
    private NextGap? next;
    private float size, shown;

    /// <summary>From his middle to either side, and from his feet up.</summary>
    public required Vector2 Room { get; init; }

    /// <summary>So near to him a train makes him run off; 0 = he stays wherever he hides nobody on it.</summary>
    public float Shyness { get; init; }

    /// <summary>Turns his face to us, wherever we look from.</summary>
    public bool LooksAtUs { get; init; }

    protected override void OnCreated() => size = Transform.LocalScale.X;

    protected override void OnStarted() => (manager, next) = (Scenes.Find<GameManager>(), Scenes.Find<NextGap>());

    protected override void OnLateUpdate()
    {
        shown = shown.Nearing(IsFree() ? 1 : 0, Pace);
        Transform.LocalScale = new(shown < Gone ? 0 : shown * size);
        if (LooksAtUs) Transform.Rotation = Train.TowardsViewer;
    }

    private bool IsFree()
    {
        var (low, high) = Seen(Transform.Position, Room);
        if (low.X < -GameView.Beside || high.X > GameView.Width + GameView.Beside) return false;
        float covered = manager != null && manager.levelCompleteAnim.IsPlaying ? Praise : Counters;
        if (low.Y < 0 || high.Y > GameView.Height - covered * GameView.ScaleFactor) return false;
        if (manager == null) return true;
        if (manager.gameOverPopup.Object.ActiveSelf && low.Y < Buttons * GameView.ScaleFactor) return false;
        var lifted = manager.train.grid.activeBlock;
        if (lifted != null && Meets(lifted.Transform, -Block.Y, Block)) return false;
        if (next != null && (Covers(next.Gap) || Covers(next.Piece))) return false;
        if (IsInTheWay(manager.train.Transform, Engine)) return false;
        foreach (var car in manager.TrainCars)
            if (IsInTheWay(car.Transform, Car)) return false;
        return true;

        bool IsInTheWay(Transform train, Vector2 crew) =>
            Vector3.Distance(train.Position, Transform.Position) < Shyness || Meets(train, Rim, crew);

        bool Covers(Transform? track) => track != null && Meets(track, -Track.Y / 2, Track);

        bool Meets(Transform other, float above, Vector2 room)
        {
            var (from, to) = Seen(other.Position + above * Vector3.UnitY, room);
            return low.X < to.X && high.X > from.X && low.Y < to.Y && high.Y > from.Y;
        }
    }

    /// <summary>The part of the picture that somebody takes.</summary>
    private static (Vector2 Low, Vector2 High) Seen(Vector3 foot, Vector2 room)
    {
        var aside = Stage.Current.Camera.Right * room.X;
        Vector3 left = Stage.Current.ScreenPoint(foot - aside), right = Stage.Current.ScreenPoint(foot + aside);
        return (new(left.X, left.Y), new(right.X, Stage.Current.ScreenPoint(foot + room.Y * Vector3.UnitY).Y));
    }
}
