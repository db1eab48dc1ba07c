namespace Quandrel.FuseSprint.Effects;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The way of one coin: out to the side, then home to whoever collects it, wherever he has run meanwhile.</summary>
public sealed class FlyingMoney
{
    private const float MostStagger = 0.3f;

    private readonly Transform _particle, _target;
    private readonly Vector3 _arc, _spin, _start;
    private readonly float _stagger;
    private Vector3 _end;
    private bool _completed;

    /// <param name="range">How far aside and how high it may fly.</param>
    /// <param name="spin">Turns on the way.</param>
    public FlyingMoney(Transform target, Transform particle, float range, float spin)
    {
        (_target, _particle, _start) = (target, particle, particle.Position);
        _spin = Dice.InSphere() * 360 * spin;
        float x = Dice.Range(-range / 2, range / 2), z = Dice.Range(-range / 2, range / 2);
        _arc = _start + new Vector3(x, Dice.Range(0, range), z);
        _stagger = Dice.Range(0, MostStagger);
        _end = _start;
    }

    /// <summary>Some arrive a little earlier than others.</summary>
    public float StaggerProgress(float progress) => Math.Clamp(progress / (1 - _stagger), 0, 1);

    public Vector3 GetPositionAt(float t)
    {
        if (_target.Object != null) _end = _target.Position + Vector3.UnitY;        // two runners may have become one meanwhile
        float c = Math.Clamp(t, 0, 1);
        return Vector3.Lerp(Vector3.Lerp(_start, _arc, c), Vector3.Lerp(_arc, _end, MathF.Min(t * t, 1)), c);
    }

    public void SetProgress(float progress)
    {
        if (_completed) return;
        float t = StaggerProgress(progress);
        if (t >= 1)
        {
            _completed = true;
            _particle.Object.Require<TemplatePoolReference>().ReleaseToPool();
        }

        _particle.Position = GetPositionAt(t);
        _particle.Angles = _spin * t;
    }
}
