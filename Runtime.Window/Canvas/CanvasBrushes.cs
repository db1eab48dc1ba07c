namespace Quandrel.Runtime.Window;

using System.Numerics;

/// <summary>
/// The shaders of the canvases. A graphics card has one for all shapes, so that a whole screen is a few draw calls. The processor would
/// reckon every kind of shape for each pixel: there each kind has a shader of its own.
/// </summary>
internal sealed class CanvasBrushes
{
    public const int LettersSlot = 0, PicturesSlot = 1;

    private const int Kinds = 16, Masked = 16, Soft = 32, Framed = 64;

    private readonly Brush common = new("");
    private readonly Dictionary<int, Brush> special = [];
    private Vector4 view;
    private float pixel, firstLevel;
    private int round;

    /// <summary>What the shaders are told when they are used next.</summary>
    /// <param name="view">From canvas pixels to the picture: scale and offset.</param>
    /// <param name="pixel">Pixels of the picture to one of the canvas.</param>
    /// <param name="firstLevel">Of the sheet of icons, in their texture.</param>
    public void Begin(Vector4 view, float pixel, float firstLevel)
    {
        (this.view, this.pixel, this.firstLevel) = (view, pixel, firstLevel);
        round++;
    }

    public void UseCommon(ReadOnlySpan<Vector4> masks) => Use(common, masks);

    /// <summary>The one for a shape and for all that <see cref="AreAlike">are like</see> it.</summary>
    public void UseSpecial(in ShapeInstance shape, ReadOnlySpan<Vector4> masks)
    {
        int traits = Traits(shape);
        if (!special.TryGetValue(traits, out var brush)) special[traits] = brush = new(Switches(traits));
        Use(brush, masks);
    }

    public static bool AreAlike(in ShapeInstance one, in ShapeInstance other) => Traits(one) == Traits(other);

    private void Use(Brush brush, ReadOnlySpan<Vector4> masks)
    {
        var program = brush.Program;
        program.Use();
        program.Set("masks", masks);
        if (brush.Round == round) return;
        brush.Round = round;
        program.Set("view", view);
        program.Set("pixel", pixel);
        program.Set("firstLevel", firstLevel);
        program.Set("letters", LettersSlot);
        program.Set("pictures", PicturesSlot);
    }

    private static int Traits(in ShapeInstance shape)
    {
        int code = (int)(shape.Shape.W + .5f), traits = code % Kinds;
        var kind = (ShapeKind)traits;
        if (code >= Kinds) traits |= Masked;
        if (kind <= ShapeKind.Picture && shape.Shape.Z > 0) traits |= Soft;
        if (kind == ShapeKind.Panel && shape.Extra.X + shape.Extra.Y + shape.Shape.Y > 0) traits |= Framed;
        return traits;
    }

    private static string Switches(int traits)
    {
        string Is(int trait) => (traits & trait) != 0 ? "true" : "false";
        return $"#define KIND {traits % Kinds}\n#define IS_MASKED {Is(Masked)}\n#define IS_SOFT {Is(Soft)}\n#define IS_FRAMED {Is(Framed)}";
    }

    private sealed class Brush(string switches)
    {
        public readonly ShaderProgram Program = new(switches, ["canvas.vert"], ["canvas.frag"]);
        public int Round;
    }
}
