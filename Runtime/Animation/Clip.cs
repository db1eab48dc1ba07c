namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Moves parts by a formula of time; parts come in the order in which the clip names them.</summary>
public delegate void PoseFormula(ReadOnlySpan<Transform> parts, float seconds);

/// <summary>
/// A piece of animation: named parts of an object that move, turn, change size or colour or are switched, and events on the way.
/// All moments are shares of its length, 0 to 1. One clip serves any number of objects; a part that an object lacks is skipped.
/// </summary>
public sealed class Clip(string name, float seconds, bool loops = false)
{
    private readonly List<ClipEvent> events = [];

    public string Name => name;

    /// <summary>Its length in seconds.</summary>
    public float Length => seconds;

    public bool Loops => loops;

    /// <summary>Seconds in which the parts of its formulas glide over from the clip before; 0 = at once.</summary>
    public float FadeIn { get; init; }

    public IReadOnlyList<ClipEvent> Events => events;

    internal List<Track> Tracks { get; } = [];

    // ---- parts: "" is the object itself, otherwise a name anywhere below it or a path such as "Body/Arm" ----------------

    /// <summary>Places beside the parent; on a canvas, anchored places.</summary>
    public Clip Move(string part, (float At, Vector3 To)[] keys, Ease ease = Ease.InOutSine) =>
        Add(new KeyTrack<Transform, Vector3>(part, ValueKind.Vector3, static o => o.Transform, PlaceOf, Place, keys, ease));

    /// <summary>Angles in degrees, counted as written, so 0 to 720 makes two turns.</summary>
    public Clip Turn(string part, (float At, Vector3 To)[] keys, Ease ease = Ease.InOutSine) =>
        Add(
            new KeyTrack<Transform, Vector3>(
                part, ValueKind.Vector3, static o => o.Transform, static t => t.LocalAngles, static (t, v) => t.LocalAngles = v, keys, ease));

    public Clip Scale(string part, (float At, Vector3 To)[] keys, Ease ease = Ease.InOutSine) =>
        Add(
            new KeyTrack<Transform, Vector3>(
                part, ValueKind.Vector3, static o => o.Transform, static t => t.LocalScale, static (t, v) => t.LocalScale = v, keys, ease));

    public Clip Scale(string part, (float At, float To)[] keys, Ease ease = Ease.InOutSine) =>
        Scale(part, Array.ConvertAll(keys, static key => (key.At, new Vector3(key.To))), ease);

    /// <summary>Switches a part on and off.</summary>
    public Clip Switch(string part, params (float At, bool On)[] keys) =>
        Add(new KeyTrack<SceneObject, bool>(part, Steps, static o => o, static o => o.ActiveSelf, static (o, on) => o.SetActive(on),
            keys, Ease.Linear));

    /// <summary>A number of a component: <c>Number&lt;CanvasGroup&gt;("", (g, v) => g.Alpha = v, [(0, 0), (1, 1)])</c>.</summary>
    public Clip Number<TComponent>(string part, Action<TComponent, float> write, (float At, float To)[] keys, Ease ease = Ease.InOutSine)
        where TComponent : class =>
        Add(new KeyTrack<TComponent, float>(part, ValueKind.Number, static o => o.Get<TComponent>(), null, write, keys, ease));

    /// <summary>A colour of a component.</summary>
    public Clip Colour<TComponent>(string part, Action<TComponent, Rgba> write, (float At, Rgba To)[] keys, Ease ease = Ease.InOutSine)
        where TComponent : class =>
        Add(new KeyTrack<TComponent, Rgba>(part, ValueKind.Colour, static o => o.Get<TComponent>(), null, write, keys, ease));

    /// <summary>Parts that move by a formula instead of keys.</summary>
    public Clip Pose(string[] parts, PoseFormula formula) => Add(new FormulaTrack(parts, formula));

    // ---- events ----------------------------------------------------------------------------------------------------

    /// <summary>Tells whoever listens to the player, and every <see cref="IClipListener"/> beside it.</summary>
    public Clip Event(float at, string what)
    {
        events.Add(new(at, what, null));
        return this;
    }

    /// <summary>Calls a component beside the player: <c>Call&lt;Farm&gt;(0.9f, farm => farm.AddCoin())</c>.</summary>
    public Clip Call<TComponent>(float at, Action<TComponent> call) where TComponent : class
    {
        events.Add(new(at, typeof(TComponent).Name, beside =>
        {
            if (beside.Get<TComponent>() is { } component) call(component);
        }));
        return this;
    }

    private static readonly ValueKind<bool> Steps = new(static (a, b, t) => t < 1 ? a : b, static (_, b) => b, static (_, _) => 0);

    private static Vector3 PlaceOf(Transform part) => part is RectTransform rect ? new(rect.AnchoredPosition, 0) : part.LocalPosition;

    private static void Place(Transform part, Vector3 at)
    {
        if (part is RectTransform rect) rect.AnchoredPosition = new(at.X, at.Y);
        else part.LocalPosition = at;
    }

    private Clip Add(Track track)
    {
        Tracks.Add(track);
        return this;
    }
}
