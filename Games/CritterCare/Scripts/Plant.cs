namespace Quandrel.CritterCare;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Sways in the wind, and gives way to whoever pushes through.</summary>
public sealed class Plant : Component, ICollisionEnter, ITriggerExit
{
    private const string Player = "Player";
    private const float WindPace = .1f;

    /// <summary>Seconds after a bump until it stands in the way again.</summary>
    public float _delay = 1;

    /// <summary>The solid one; a trigger lies around it.</summary>
    public required Collider _collider;

    public required Body _body;

    private float _timer, _windForce, _windOffset;

    /// <summary>Somebody is pushing through.</summary>
    public bool IsHit { get; private set; }

    public void OnCollisionEnter(in Impact impact)
    {
        if (impact.Other.Object.Tag != Player) return;
        IsHit = true;
        _timer = 0;
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Object.Tag == Player) IsHit = false;
    }

    protected override void OnStarted() => (_windForce, _windOffset) = (Dice.Range(5f, 10f), Dice.Range(1f, 5f));

    protected override void OnUpdate()
    {
        _collider.Enabled = _timer > _delay && !IsHit;
        _timer += Clock.Delta;
    }

    protected override void OnPhysicsStep()
    {
        float at = Clock.Time * WindPace + _windOffset;
        _body.AddForce(new Vector3(Noise.At(at, at) - .5f, 0, Noise.At(2 * at, 2 * at) - .5f) * _windForce);
    }
}
