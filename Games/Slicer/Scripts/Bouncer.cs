using System.Numerics;
using Quandrel.Runtime;

/// <summary>Goes straight on until it meets a wall, and then another way.</summary>
public sealed class Bouncer : Component
{
    /// <summary>Units in each frame.</summary>
    public float _speed = .3f;

    /// <summary>It stays on the level; otherwise upright before the viewer.</summary>
    public bool _fromTop;
    public Vector3 _initalDirection = new(-1, 0, 0);

    private Vector3 _translation;

    /// <summary>Its next step, along its own axes.</summary>
    public Vector3 Step => _translation;

    /// <param name="normal">Of the wall that it has met.</param>
    public void Bounce(Vector3 normal)
    {
        var step = _translation - 2 * Vector3.Dot(normal, _translation) * normal;
        if (_fromTop) step.Y = 0;
        else step.Z = 0;
        Transform.LocalAngles = step;
        _translation = step;
    }

    protected override void OnEnabled() => _translation = _initalDirection * _speed;

    protected override void OnUpdate() => Transform.Translate(_translation);
}
