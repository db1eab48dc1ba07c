namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Leads somebody to a place: an arrow bounces over it, and one beside him points the way for as long as the place lies outside of the picture.
/// </summary>
public sealed class Signpost : Component
{
    private SceneObject sign = null!;

    public required Transform Walker { get; init; }

    /// <summary>Where to go now; none for nowhere.</summary>
    public required Func<Vector3?> Place { get; init; }

    /// <summary>How large the arrow over the place is, and how high it hangs.</summary>
    public float Size { get; init; } = .62f;

    /// <inheritdoc cref="Size"/>
    public float Above { get; init; } = 1.1f;

    /// <summary>The size of the one beside him, and how far before him it lies.</summary>
    public float PointerSize { get; init; } = 1.5f;

    /// <inheritdoc cref="PointerSize"/>
    public float Away { get; init; } = 1.7f;

    /// <summary>Whoever is as near as this has found it; an arrow over it would lie on somebody's face.</summary>
    public float Found { get; init; }

    protected override void OnCreated()
    {
        sign = new("Over It", active: false)
        {
            new SceneObject("Arrow", angles: new(90, 0, 0), scale: Size) { GuidingArrow.Drawn(), new Bobbing { Height = .28f * Size } },
        };
        Object.Add(sign);
        Object.Add(new SceneObject("Pointer") { new WayOut { Walker = Walker, Place = Place, Away = Away, Size = PointerSize } });
    }

    protected override void OnLateUpdate()
    {
        var place = Place();
        sign.SetActive(place is { } there && Vector3.Distance(there, Walker.Position) >= Found);
        if (place is { } goal) sign.Transform.Position = goal + Vector3.UnitY * Above;
    }
}
