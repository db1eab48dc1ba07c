namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// An arrow is drawn on its way to where one sees him at whom it is shot, and in a high arc: a volley is to be seen over the roofs. Belongs around
/// all that is drawn of it.
/// </summary>
internal sealed class FliesToHim : Component
{
    private const float Arc = 1.3f;

    private RampartRaiseCharacter? _him;
    private Vector3 _aside, _before;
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
        float share = Arrow.Seconds > 0 ? MathF.Min(1, _flown / Arrow.Seconds) : 1;
        var place = Arrow.Transform.Position + _aside + new Vector3(0, Arc * 4 * share * (1 - share), 0);
        Transform.Position = place;
        if (share < 1 && _flown > Clock.Delta * 1.5f && place != _before) Transform.LookAt(place * 2 - _before);
        _before = place;
    }
}
