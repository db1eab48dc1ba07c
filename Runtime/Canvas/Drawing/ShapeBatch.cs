namespace Quandrel.Runtime;

using System.Numerics;
using System.Runtime.CompilerServices;

/// <summary>
/// Collects what the canvases show as plain instances, in drawing order, without a window and without garbage. A renderer goes
/// through <see cref="Steps"/>; colours leave its shader premultiplied. Scale, turn and fade of groups are applied here.
/// </summary>
public sealed partial class ShapeBatch
{
    /// <summary>Masks in one page; each takes four entries of the table. The first of a page is "no mask".</summary>
    public const int MasksPerPage = 32;

    /// <summary>Entries of the mask table that one draw call reads.</summary>
    public const int PageLength = MasksPerPage * MaskLength;

    internal const int MaskLength = 4;

    private readonly List<DrawStep> steps = [];
    private readonly Frame[] frames = new Frame[128];
    private ShapeInstance[] items = new ShapeInstance[1024];
    private Vector4[] masks = new Vector4[PageLength * 4];
    private int count, from, depth, page, maskCount;
    private Frame now;
    private Vector3 depthInWorld;
    private bool isInFade;

    private struct Frame
    {
        public Matrix3x2 Matrix;
        public float Alpha;
        public int Mask;
    }

    /// <summary>The size of the view, in pixels.</summary>
    public Vector2 ViewSize { get; private set; }

    public float Beside { get; private set; }

    /// <summary>Off: what waits beside the view to come in stays unseen.</summary>
    internal bool ShowsBeside { get; set; }

    /// <summary>Nothing of the world is to be seen behind the screens.</summary>
    public bool HidesWorld { get; private set; }

    public ReadOnlySpan<ShapeInstance> Items => items.AsSpan(0, count);

    /// <summary>What to do, in order.</summary>
    public IReadOnlyList<DrawStep> Steps => steps;

    /// <summary>The masks of one page, for the shader's uniform "masks".</summary>
    public ReadOnlySpan<Vector4> Masks(int maskPage) => masks.AsSpan(maskPage * PageLength, PageLength);

    /// <param name="beside">How much further the picture reaches on either side of the view.</param>
    public void Begin(Vector2 viewSize, float beside = 0)
    {
        (ViewSize, Beside) = (viewSize, beside);
        steps.Clear();
        count = from = depth = page = 0;
        maskCount = 1;
        depthInWorld = default;
        isInFade = HidesWorld = false;
        now = new Frame { Matrix = Matrix3x2.Identity, Alpha = 1 };
    }

    /// <summary>Closes the last run of instances.</summary>
    public void End() => Cut();

    // ---- groups ------------------------------------------------------------------------------------------------------

    /// <summary>Enters the space of an element: own units, y down, to pixels of the view, y down.</summary>
    public void Enter(in Matrix3x2 toView, float alpha)
    {
        frames[depth++] = now;
        now.Matrix = toView;
        now.Alpha = alpha;
    }

    public void Push(Vector2 pivot, float scaleX, float scaleY, float turn = 0, float alpha = 1, float moveX = 0, float moveY = 0)
    {
        frames[depth++] = now;
        var m = Matrix3x2.CreateTranslation(-pivot) * Matrix3x2.CreateScale(scaleX, scaleY) * Matrix3x2.CreateRotation(turn)
              * Matrix3x2.CreateTranslation(pivot + new Vector2(moveX, moveY));
        now.Matrix = m * now.Matrix;
        now.Alpha *= alpha;
    }

    public void Pop() => now = frames[--depth];

    /// <summary>How many groups are open.</summary>
    internal int Depth => depth;

    /// <summary>Leaves all groups that were opened since, also those that a failed drawing has left open.</summary>
    internal void PopTo(int outside) => now = frames[depth = outside];

    /// <summary>Everything until Pop stays inside a rounded box: scroll lists, pictures in cards, fills in bars.</summary>
    public void PushMask(in Box box, float radius, float fade = 0)
    {
        if (maskCount == MasksPerPage) TurnPage();
        frames[depth++] = now;
        var c = Vector2.Transform(box.Centre, now.Matrix);
        float k = Scale(now.Matrix);
        var inner = new Vector4(c, box.W / 2 * k, box.H / 2 * k);
        var outer = new Vector4(0, 0, 1e5f, 1e5f);
        fade *= k;
        if (now.Mask > 0)       // nested: the parent's box limits the child
        {
            var limit = Limit(now.Mask);
            outer = new Vector4(limit.Centre.X, limit.Centre.Y, limit.Width / 2, limit.Height / 2);
            fade = MathF.Max(fade, Mask(now.Mask, 2).Y);
        }
        else if (fade > 0)
        {
            outer = inner;
        }

        now.Mask = maskCount++;
        Mask(now.Mask, 0) = inner;
        Mask(now.Mask, 1) = outer;
        Mask(now.Mask, 2) = new Vector4(radius * k, fade, 0, 0);
        Mask(now.Mask, 3) = new Vector4(depthInWorld, 0);
    }

    /// <summary>
    /// Enters a panel that stands in the world: what is drawn until Pop has its depth, -1 (near) to 1 (far). It changes evenly over
    /// the view: so much a pixel to the right, so much a pixel down, and so much in the upper left corner.
    /// </summary>
    public void PushPanel(Vector3 depthThere)
    {
        depthInWorld = depthThere;
        PushMask(new Box(0, 0, 1e5f, 1e5f), 0);
    }

    /// <summary>Everything until <see cref="EndFade"/> is drawn as one picture, so that its layers don't show through each other.</summary>
    public void BeginFade()
    {
        Cut();
        isInFade = true;
        steps.Add(new(DrawStepKind.BeginFade, 0, 0, 0, 1, null, default));
    }

    public void EndFade(float alpha)
    {
        Cut();
        isInFade = false;
        steps.Add(new(DrawStepKind.EndFade, 0, 0, 0, alpha, null, default));
    }

    /// <summary>Shows the 3D objects below a scene object between what was drawn so far and what follows.</summary>
    public void Models(SceneObject root, float alpha)
    {
        Cut();
        var clip = Whole;
        if (now.Mask > 0)
        {
            var limit = Limit(now.Mask);
            if (limit.Width <= 0 || limit.Height <= 0) return;
            clip = new(limit.X, ViewSize.Y - limit.Top, limit.Width, limit.Height);
        }

        steps.Add(new(DrawStepKind.Models, 0, 0, 0, alpha, root, clip));
    }

    /// <summary>Whether a box would be cut away whole by the present mask.</summary>
    internal bool IsHidden(in Rect inView)
    {
        var limit = now.Mask > 0 ? Limit(now.Mask) : ShowsBeside ? Whole : new Rect(0, 0, ViewSize.X, ViewSize.Y);
        return inView.Right <= limit.X || inView.X >= limit.Right || inView.Top <= limit.Y || inView.Y >= limit.Top;
    }

    private ref Vector4 Mask(int number, int part) => ref masks[page * PageLength + number * MaskLength + part];

    private Rect Whole => new(-Beside, 0, ViewSize.X + 2 * Beside, ViewSize.Y);

    /// <summary>What a mask leaves, with its parents' limits; y down.</summary>
    private Rect Limit(int mask)
    {
        var (p, q) = (Mask(mask, 0), Mask(mask, 1));
        float x0 = MathF.Max(p.X - p.Z, q.X - q.Z), x1 = MathF.Min(p.X + p.Z, q.X + q.Z);
        float y0 = MathF.Max(p.Y - p.W, q.Y - q.W), y1 = MathF.Min(p.Y + p.W, q.Y + q.W);
        return new(x0, y0, MathF.Max(0, x1 - x0), MathF.Max(0, y1 - y0));
    }

    private bool FillsView(in ShapeInstance item)
    {
        const float rounding = .01f;
        float halfWidth = item.Place.Z * item.Axes.X + rounding, halfHeight = item.Place.W * item.Axes.W + rounding;
        return item.Axes.Y == 0 && item.Axes.Z == 0 && item.Place.X - halfWidth <= -Beside && item.Place.X + halfWidth >= ViewSize.X + Beside
            && item.Place.Y - halfHeight <= 0 && item.Place.Y + halfHeight >= ViewSize.Y;
    }

    /// <summary>The latest instance hides all that was drawn before.</summary>
    private void DropHidden()
    {
        steps.Clear();
        from = count - 1;
        HidesWorld = true;
    }

    /// <summary>Ends the present run of instances, so that something else can be drawn in between.</summary>
    private void Cut()
    {
        if (count > from) steps.Add(new(DrawStepKind.Shapes, from, count - from, page, 1, null, default));
        from = count;
    }

    /// <summary>Out of masks: starts a new page with those that are still open.</summary>
    private void TurnPage()
    {
        Cut();
        int old = page++, last = 0, next = 1;
        if ((page + 1) * PageLength > masks.Length) Array.Resize(ref masks, masks.Length * 2);
        for (int d = 0; d <= depth; d++)
        {
            ref var frame = ref d < depth ? ref frames[d] : ref now;
            if (frame.Mask == 0) continue;
            if (frame.Mask != last)
            {
                last = frame.Mask;
                Array.Copy(masks, old * PageLength + last * MaskLength, masks, page * PageLength + next++ * MaskLength, MaskLength);
            }

            frame.Mask = next - 1;
        }

        maskCount = next;
    }

    private static float Scale(in Matrix3x2 m) => MathF.Sqrt(MathF.Abs(m.GetDeterminant()));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ref ShapeInstance Add(Vector2 centre, float halfW, float halfH, ShapeKind kind)
    {
        if (count == items.Length) Array.Resize(ref items, count * 2);
        ref var item = ref items[count++];
        var m = now.Matrix;
        item.Place = new Vector4(Vector2.Transform(centre, m), halfW, halfH);
        item.Axes = new Vector4(m.M11, m.M12, m.M21, m.M22);
        item.Shape = new Vector4(0, 0, 0, (int)kind + 16 * now.Mask);
        item.Extra = default;
        (item.C, item.D) = (default, default);
        return ref item;
    }

    private Rgba Seen(Rgba colour) => now.Alpha >= 1 ? colour : colour.Fade(now.Alpha);
}
