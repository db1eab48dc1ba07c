namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>What the renderer does next while it draws the canvases.</summary>
public enum DrawStepKind
{
    /// <summary>Draw a run of instances in one call, with one page of the mask table.</summary>
    Shapes,

    /// <summary>Clear the depth and draw the 3D objects below one scene object, upright and without perspective.</summary>
    Models,

    /// <summary>From here on draw into an empty texture of the view's size.</summary>
    BeginFade,

    /// <summary>Put that texture over what was drawn before, with an opacity. Fades are never nested.</summary>
    EndFade,
}

/// <summary>
/// One step of drawing the canvases, in order. Shapes: instances From .. From + Count, masks of page MaskPage. Models: the object,
/// its opacity and the part of the view that it may cover (x, y, width, height in pixels, y up). EndFade: the opacity.
/// </summary>
public readonly record struct DrawStep(DrawStepKind Kind, int From, int Count, int MaskPage, float Alpha, SceneObject? Models, Rect Clip);
