namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>An arrow is drawn on its way to where one sees him at whom it is shot. Belongs around all that is drawn of it.</summary>
internal sealed class FliesToHim : Component
{
    private RampartRaiseCharacter? _him;
    private Vector3 _aside;
    private float _flown;

    public required RampartRaiseProjectile Arrow { get; init; }

    protected override void OnStarted()
    {
        if (Arrow.Target == null || !Arrow.Target.Object.TryGet(out _him)) return;
        Arrow.Arrived += () => _him = null;     // it stays where it has come down
    }

    protected override void OnLateUpdate()
    {
        _flown += Clock.Delta;
        if (_him != null) _aside = SeenPlace.AsideOf(_him) * MathF.Min(1, _flown / Arrow.Seconds);
        Transform.Position = Arrow.Transform.Position + _aside;
    }
}
