namespace Quandrel.MunchSwell;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Something to swallow. What is alive runs, but only from an eater who has once been near enough to want it.</summary>
public sealed class Eatable : Component
{
    private const float Watch = .25f, TurnPerSecond = 300;

    /// <summary>What it feeds; 0: as much as it measures from corner to corner.</summary>
    public float GrowthValue;

    /// <summary>It sets itself up; otherwise an <see cref="EatableManager"/> does.</summary>
    public bool _preSetup;
    public float _outlineWidth = 6;
    public MeshRenderer? _renderer;
    public bool _isNPC;

    /// <summary>Units a second.</summary>
    public float _escapeSpeed = 1;

    /// <summary>Closer than this it runs, farther than that it calms down.</summary>
    public float _escapeDistance = 5, _calmDistance = 7;
    public Animator? _animator;
    public string _moveAnimationBoolName = "moving";

    private Transform? _player;
    private bool _alive = true;

    public bool IsAlive => _alive;

    public bool IsOutlined => _renderer != null && _renderer.OutlineWidth > 0;

    public void Eat()
    {
        _alive = false;
        if (Get<Collider>() is { } collider) collider.Enabled = false;
        HideOutline();
    }

    public void ShowOutline(Transform player)
    {
        _player = player;
        if (_renderer != null) _renderer.OutlineWidth = _outlineWidth;
    }

    public void HideOutline()
    {
        if (_renderer != null) _renderer.OutlineWidth = 0;
    }

    /// <summary>By its size, unless somebody has said what it is worth.</summary>
    public void Measure()
    {
        if (GrowthValue == 0 && _renderer != null) GrowthValue = _renderer.Bounds.Size.Length();
    }

    protected override void OnStarted()
    {
        if (!_preSetup) return;
        if (_renderer == null) _renderer = Object.GetInChildren<MeshRenderer>();
        Measure();
        if (!_isNPC) return;
        if (_animator == null) _animator = Object.GetInChildren<Animator>();
        RunAway(DestroyToken).Forget();
    }

    private async Task RunAway(CancellationToken ct)
    {
        while (_alive)
        {
            if (IsCloserThan(_escapeDistance)) await Escape(ct);
            else await Wait.Seconds(Watch, ct);
        }
    }

    private async Task Escape(CancellationToken ct)
    {
        if (_animator != null) _animator.Set(_moveAnimationBoolName, true);
        while (_alive && IsCloserThan(_calmDistance))
        {
            var way = Transform.Position - _player!.Position;
            if (way.LengthSquared() > 1e-6f)
            {
                Transform.Position += Vector3.Normalize(way) * MathF.Min(_escapeSpeed * Clock.Delta, way.Length());
                float heading = Transform.Angles.Y, most = TurnPerSecond * Clock.Delta;
                float goal = MathF.Atan2(way.X, way.Z) * (180 / MathF.PI);
                Transform.Angles = new(0, heading + Math.Clamp(Angles3.Difference(heading, goal), -most, most), 0);
            }

            await Wait.NextFrame(ct);
        }

        if (_animator != null) _animator.Set(_moveAnimationBoolName, false);
    }

    private bool IsCloserThan(float distance) =>
        _player is not null && _player.Object != null && Vector3.Distance(_player.Position, Transform.Position) < distance;
}
