namespace Quandrel.BlasterRally;

using Quandrel.Runtime;

/// <summary>Lies on its lane until a racer of its colour takes it, and flies straight ahead once it is fired.</summary>
public sealed class Bullet : Component, ITriggerEnter
{
    private const float LongestFlight = 4, RecolourSeconds = .3f;

    public int IdIndex;
    public float _flySpeed = 2;

    /// <summary>Felt by racers, and by whatever is hit.</summary>
    public required Collider _collectCollider, _flyCollider;

    /// <summary>Otherwise it keeps the colour that it is drawn with.</summary>
    public bool _reColorOnPickup;

    /// <summary>While it lies on its lane, and once it is taken.</summary>
    public Rgba _fieldColor, _pickedupColor;
    public required MeshRenderer _meshRenderer;

    private ShootZone? _targetZone;
    private float _seconds;

    public bool IsFlying { get; private set; }

    public void Pickup()
    {
        _collectCollider.Enabled = false;
        if (_reColorOnPickup) _meshRenderer.TweenColour(_pickedupColor, RecolourSeconds);
    }

    /// <param name="zone">Where it was fired: only the targets there feel it.</param>
    public void Fly(ShootZone? zone)
    {
        (_targetZone, IsFlying) = (zone, true);
        _flyCollider.Enabled = true;
    }

    public void OnTriggerEnter(Collider other)
    {
        if (!IsFlying || other.Object.Get<BreakableTarget>() is not { } target) return;
        IsFlying = false;
        if (_targetZone != null && target.MyShootZone == _targetZone)
        {
            target.HitBy = IdIndex;
            target.Hit();
        }

        Object.Destroy();
    }

    protected override void OnStarted()
    {
        if (_reColorOnPickup) _meshRenderer.Colour = _fieldColor;
    }

    protected override void OnUpdate()
    {
        if (!IsFlying) return;
        Transform.Position += Transform.Up * (_flySpeed * Clock.Delta);
        if ((_seconds += Clock.Delta) > LongestFlight) Object.Destroy();
    }
}
