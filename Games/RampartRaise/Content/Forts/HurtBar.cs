namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A bar is there for who is hurt, at his feet, and away while somebody's face lies under it, or the roofs of the player.</summary>
internal sealed class HurtBar : Component
{
    /// <summary>From the middle of the bar to the middle of a face whose hat it just doesn't touch.</summary>
    private const float Around = 1.05f;

    private RampartRaiseCharacter? _fighter;

    public required StickTo Place { get; init; }
    public required CanvasGroup Look { get; init; }
    public required Battlefield Field { get; init; }

    protected override void OnLateUpdate()
    {
        if (_fighter == null && !Find()) return;
        Look.Alpha = Look.Alpha.Blinking(_fighter!.IsHurt && IsFree(Place.Target!.Position + Place.Offset));
    }

    private bool IsFree(Vector3 place) =>
        !Field.IsBehindFort(new(place.X, place.Z)) && !World.Current.Get<FacesInSight>().AreMet(place, Around);

    /// <summary>It is handed to him when he begins to fight.</summary>
    private bool Find()
    {
        if (Place.Target == null || !Place.Target.Object.TryGet(out _fighter)) return false;
        if (_fighter._renderer != null) Place.Target = _fighter._renderer.Transform;
        return true;
    }
}
