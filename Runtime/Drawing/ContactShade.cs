namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>The soft dark patch under whatever stands on a floor. Without it things seem to float.</summary>
public sealed class ContactShade : Visible
{
    private const float Gap = .014f;        // above the floor, so that the two do not flicker into each other

    /// <summary>About 1.3 times the radius of a round thing.</summary>
    public float Radius = .5f;

    /// <summary>For a square thing instead: its sides plus 0.8.</summary>
    public Vector2 Sides;

    /// <summary>A deep blue at 44 %: never black.</summary>
    public Rgba Colour = new(0x18, 0x30, 0x50, 0x70);

    /// <summary>The height of the floor, for things that jump: the patch stays below, and pales as they rise. None: at their feet.</summary>
    public float? Floor;

    protected internal override void Draw(DrawList list)
    {
        ref readonly var at = ref Transform.WorldMatrix;
        float scale = new Vector3(at.M11, at.M12, at.M13).Length();
        bool square = Sides != default;
        var half = square ? Sides * (scale / 2) : new Vector2(Radius * scale);
        var place = at.Translation;
        float air = 0;
        if (Floor is { } floor)
        {
            air = Math.Clamp((place.Y - floor) / (half.X * 8 + .01f), 0, .85f);
            place.Y = floor;
        }

        if (!list.Sees(place, half.Length())) return;
        var forward = new Vector2(at.M31, at.M33);
        forward = forward.LengthSquared() > 1e-8f ? Vector2.Normalize(forward) : Vector2.UnitY;
        half *= 1 - air * .4f;
        ref var copy = ref list.Add(square ? Sheet.Square : Sheet.Disc, DrawPass.Soft);
        copy.Row0 = new(forward.Y * half.X, 0, forward.X * half.Y, place.X);
        copy.Row1 = new(0, 1, 0, place.Y + Gap);
        copy.Row2 = new(-forward.X * half.X, 0, forward.Y * half.Y, place.Z);
        copy.First = Colour;
        copy.Extra = Rgba.FromFloats(Colour.A / 255f * (1 - air), 0, 0, 0);
    }
}
