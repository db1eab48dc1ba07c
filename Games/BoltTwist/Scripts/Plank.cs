namespace Quandrel.BoltTwist;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Two screws hold it still, about one it swings, and without any it falls.</summary>
public sealed class Plank : Component
{
    /// <summary>In radians a second; where a swing turns back, it is as slow only for a moment.</summary>
    private const float STILL = .08f, SECONDS_STILL = .4f;

    public required Body _rigidbody2D;
    public required BallJoint _hingeJoint2D;

    private List<ScrewHole> _screwHoles = [];
    private ScrewHole? _hinge;
    private BoltTwistEngine? _engine;
    private float _stillFor;

    /// <summary>How many of its holes have a screw.</summary>
    public int HeldBy { get; private set; }

    /// <summary>Its length and height.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Where its middle comes to rest while it swings about one screw; else none. The ground may stop it before.</summary>
    public Vector3? WillHangAt =>
        _hinge == null || _stillFor > SECONDS_STILL ? null : _hinge.Transform.Position - MathF.Abs(_hinge.Transform.LocalPosition.X) * Vector3.UnitY;

    /// <summary>Looks again at what holds it.</summary>
    public void CheckScrewHold()
    {
        ScrewHole? held = null;
        HeldBy = 0;
        foreach (var hole in _screwHoles)
        {
            if (hole.MyScrew == null) continue;
            HeldBy++;
            held = hole;
        }

        Log.Info($"{Object.Name}: {HeldBy}");
        _hinge = HeldBy == 1 ? held : null;
        _hingeJoint2D.Enabled = HeldBy == 1;
        if (HeldBy == 1) _hingeJoint2D.Anchor = held!.Transform.LocalPosition with { Z = 0 };
        _rigidbody2D.IsKinematic = HeldBy > 1;
        _stillFor = 0;
    }

    protected override void OnCreated()
    {
        var size = Object.Require<BoxCollider>().Size;
        Size = new(size.X, size.Y);
    }

    protected override void OnStarted()
    {
        _engine = Scenes.Find<BoltTwistEngine>();
        _screwHoles = Object.GetAllInChildren<ScrewHole>();
        foreach (var hole in _screwHoles)
        {
            hole.MyPlank = this;
            if (_engine != null) hole.MyScrew = _engine.FindScrew(hole);
            if (hole.MyScrew != null) hole.MyScrew.MyHoles.Add(hole);
        }

        CheckScrewHold();
    }

    protected override void OnUpdate() => _stillFor = _rigidbody2D.Spin.Length() < STILL ? _stillFor + Clock.Delta : 0;
}
