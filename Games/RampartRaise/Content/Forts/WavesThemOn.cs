/*
 * Triggers the wave of a living fighter once he has stood still for half a second, then every 2.8
 * seconds while he stays so; moving or dying starts the half second anew.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever leads a side and stands still for a moment waves his archers on.</summary>
internal sealed class WavesThemOn : Component
{
    private const float After = .5f, Between = 2.8f, Still = .3f;

    private RampartRaiseEngine? _engine;
    private Vector3 _before;
    private float _next;

    public required RampartRaiseCharacter Fighter { get; init; }

    protected override void OnStarted() => _engine = Scenes.Find<RampartRaiseEngine>();

    protected override void OnUpdate()
    {
        if (_engine == null || _engine.HasEnded) return;
        // Still is a speed, so it is scaled by the frame time: at 60 frames a second the limit is
        // .005 units a frame.
        bool isStill = Vector3.DistanceSquared(Transform.Position, _before) < Still * Still * Clock.Delta * Clock.Delta;
        _before = Transform.Position;
        if (!isStill || !Fighter.Alive) _next = Clock.Time + After;
        if (Clock.Time < _next) return;
        _next = Clock.Time + Between;
        Fighter._animator.Trigger("Wave");
    }
}
