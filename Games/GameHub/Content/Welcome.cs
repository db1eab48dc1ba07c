/*
 * Runs the greeting of a figure: OnStarted fetches its Animator and looks once for the object
 * tagged "Player", then OnUpdate turns the figure, sets "IsNear" and triggers the waves that Moves
 * answers. Without that guest it does nothing.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Waves to a guest now and then, looks after him as long as we still see a face, and is overjoyed when he steps up.</summary>
internal sealed class Welcome : Component
{
    public static readonly StateTable Moves = new StateTable()
        .Add("Idle", FigureClips.Idle).AddTriggered("Wave", FigureClips.WaveHand, next: "Idle").Add("Cheer", FigureClips.Cheer)
        .Go("Idle", "Cheer", When.On("IsNear")).Go("Wave", "Cheer", When.On("IsNear")).Go("Cheer", "Idle", When.Off("IsNear"));

    private const float Near = 1.9f, StillNear = 2.3f, TimeBetweenWaves = 4.5f, TurnPerSecond = 4;

    private Animator _animator = null!;
    private Transform? _guest;
    private float _untilWave = .8f;
    private bool _isNear;

    protected override void OnStarted()
    {
        _animator = Object.Require<Animator>();
        var guest = Scenes.FindTagged("Player");
        if (guest != null) _guest = guest.Transform;
    }

    protected override void OnUpdate()
    {
        if (_guest is not { } guest || guest.Object == null) return;
        var way = guest.Position - Transform.Position;
        float distance = new Vector2(way.X, way.Z).Length();
        // A guest at a greater Z is not followed: the figure looks to his side but keeps facing
        // negative Z. With him at (2, 0, 1) from here it looks towards (2, 0, -3).
        Transform.TurnTo(way.Z < 0 ? guest.Position : Transform.Position + new Vector3(way.X, 0, -MathF.Abs(way.X) - 1), Clock.Share(TurnPerSecond));
        // Two limits stop flicker at the edge: at 2.1 a near guest stays near, and a far one stays
        // far.
        _isNear = distance < (_isNear ? StillNear : Near);
        _animator.Set("IsNear", _isNear);
        _untilWave -= Clock.Delta;
        if (_untilWave > 0) return;
        // The countdown restarts for a near guest too, so his wave is skipped, not saved up.
        _untilWave = TimeBetweenWaves;
        if (!_isNear) _animator.Trigger("Wave");
    }
}
