namespace Quandrel.Runtime;

/// <summary>Changes of how things in the world look.</summary>
public static class MaterialTweens
{
    /// <summary>The renderer's own colour; others that shared its material keep theirs.</summary>
    public static Tween<Rgba> TweenColour(this MeshRenderer renderer, Rgba to, float seconds) =>
        renderer.Tween(ValueKind.Colour, static r => r.Colour, static (r, v) => r.Colour = v, to, seconds);

    public static Tween<float> TweenFade(this MeshRenderer renderer, float to, float seconds) =>
        renderer.Tween(ValueKind.Number, static r => r.Opacity, static (r, v) => r.Opacity = v, to, seconds);

    /// <summary>The colour of everything that shares the material.</summary>
    public static Tween<Rgba> TweenColour(this Material material, Rgba to, float seconds) =>
        material.Tween(ValueKind.Colour, static m => m.Colour, static (m, v) => m.Colour = v, to, seconds);

    /// <summary>The colour of a whole figure; one without a colour of its own starts from white.</summary>
    public static Tween<Rgba> TweenColour(this Coat coat, Rgba to, float seconds) =>
        coat.Tween(ValueKind.Colour, static c => c.Colour ?? Rgba.White, static (c, v) => c.Colour = v, to, seconds);

    public static Tween<Rgba> TweenCover(this Coat coat, Rgba to, float seconds) =>
        coat.Tween(ValueKind.Colour, static c => c.Cover, static (c, v) => c.Cover = v, to, seconds);

    public static Tween<float> TweenFlash(this Coat coat, float to, float seconds) =>
        coat.Tween(ValueKind.Number, static c => c.Flash, static (c, v) => c.Flash = v, to, seconds);

    public static Tween<float> TweenFade(this Coat coat, float to, float seconds) =>
        coat.Tween(ValueKind.Number, static c => c.Opacity, static (c, v) => c.Opacity = v, to, seconds);

    /// <summary>Towards white and back: 1 is pure white.</summary>
    public static Tween<float> TweenFlash(this Material material, float to, float seconds) =>
        material.Tween(ValueKind.Number, static m => m.Flash, static (m, v) => m.Flash = v, to, seconds);
}
