namespace Quandrel.Shared.WaypointGuide;

using System.Numerics;
using Quandrel.Runtime;
using R3;

/// <summary>Makes its object a place to be guided to, with a marker that shows while it is active.</summary>
public sealed class WaypointGuideTarget : Component, IWaypointGuideTarget
{
    public required Transform _marker;

    private readonly ReactiveProperty<bool> _isActive = new(false);

    public Vector3 Position => Transform.Position;
    public ReadOnlyReactiveProperty<bool> IsActive => _isActive;

    public void Setup(Observable<bool> isActive) => isActive.Subscribe(value =>
    {
        _isActive.Value = value;
        _marker.Object.SetActive(value);
    }).RegisterTo(DestroyToken);

    protected override void OnCreated() => _marker.Object.SetActive(_isActive.Value);
}
