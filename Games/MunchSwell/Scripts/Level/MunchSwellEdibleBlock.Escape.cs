/*
 * Makes a block flee from the player once it becomes edible. ToggleEdible calls WatchPlayer, which
 * finds the player and starts one endless watch; that checks the distance at intervals and hands
 * over to Escape, which moves the block frame by frame until it is far enough away. Both loops end
 * when the block is eaten or its destroy token is cancelled.
 */
namespace Quandrel.MunchSwell.Level;

using System.Numerics;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>Who can run runs, as soon as he could be eaten.</summary>
public sealed partial class MunchSwellEdibleBlock
{
    private const float WatchSeconds = 0.2f, TurnPerSecond = 300;

    public bool _escapeFromPlayer;

    /// <summary>Closer than this he runs; farther than that he calms down.</summary>
    public float _escapeDistance = 5, _calmDistance = 7;

    /// <summary>Units a second.</summary>
    public float _escapeSpeed = 2;

    /// <summary>None: the first one found below.</summary>
    public Animator? _animator;

    public string _moveAnimationBoolName = "moving";

    private Transform? _playerTransform;

    private Vector3 WayFromPlayer
    {
        get
        {
            // Height is dropped, so distances are measured on the ground and the block never runs
            // up or down.
            var way = Transform.Position - _playerTransform!.Position;
            return way with { Y = 0 };
        }
    }

    /// <summary>Once is enough, however often the player grows.</summary>
    private void WatchPlayer()
    {
        // A player not found leaves the field null, so the next call tries again.
        if (_playerTransform is not null || Scenes.Find<MunchSwellPlayerVisual>() is not { } player) return;
        _playerTransform = player.Transform;
        if (_animator == null) _animator = Object.GetInChildren<Animator>();
        if (_rigidBody != null) _rigidBody.IsKinematic = false;
        Watch(DestroyToken).Forget();
    }

    private async Task Watch(CancellationToken ct)
    {
        while (!_eaten)
        {
            if (WayFromPlayer.Length() < _escapeDistance) await Escape(ct);
            await Wait.Seconds(WatchSeconds, ct);
        }
    }

    private async Task Escape(CancellationToken ct)
    {
        if (_animator != null) _animator.Set(_moveAnimationBoolName, true);
        // The gap between the distances stops flickering: with 5 and 7, a block at 6 keeps running
        // if it has started, but stays put if it was calm.
        while (!_eaten && WayFromPlayer is var way && way.Length() < _calmDistance)
        {
            // Normalizing a zero vector gives NaN, which would ruin the position, so a block right
            // on the player waits.
            if (way.LengthSquared() > 1e-6f) Run(Vector3.Normalize(way));
            await Wait.NextFrame(ct);
        }

        if (_animator != null) _animator.Set(_moveAnimationBoolName, false);
    }

    private void Run(Vector3 way)
    {
        Transform.Position += way * (_escapeSpeed * Clock.Delta);
        // Heading 0 looks along Z, so a way along X gives 90 degrees. At 0.02 seconds a frame the
        // turn is limited to 6 degrees, while the movement follows the way at once.
        float heading = Transform.Angles.Y, goal = MathF.Atan2(way.X, way.Z) * (180 / MathF.PI), most = TurnPerSecond * Clock.Delta;
        Transform.Angles = new(0, heading + Math.Clamp(Angles3.Difference(heading, goal), -most, most), 0);
    }
}
