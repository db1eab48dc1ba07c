namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.SplashChute.UI;

/// <summary>
/// Keeps tags apart: the player's comes first, then the nearest. One that would lie on somebody else, on another tag, on a counter
/// or over the edge of the picture stays away, and so does that of a racer whom a bend hides.
/// </summary>
internal sealed class TagCrowd : Component
{
    /// <summary>Before that nobody has a place worth a word, and all are seen without one.</summary>
    private const float FirstSeconds = 2.2f;

    private const float BetweenLooks = .12f, Apart = 14, Edge = 8;

    /// <summary>The player, his tag, and those of two rivals: more are a list, not a race.</summary>
    private const int Most = 3;

    /// <summary>Of a racer in his ring, in units of the world.</summary>
    private const float Tall = 2.7f, Broad = 2.6f;

    /// <summary>So high are the counters at the top.</summary>
    private const float Counters = 420;

    /// <summary>So high is the advice at the bottom, which the player's own tag leaves alone.</summary>
    private const float Advice = 210;

    private readonly List<(float Distance, TagLook Tag)> tags = [];
    private readonly List<Rect> taken = [];
    private readonly List<(Slider Racer, Rect Area)> figures = [];
    private float nextLook;

    protected override void OnStarted() => nextLook = Clock.Time + FirstSeconds;

    protected override void OnLateUpdate()
    {
        var camera = OutputCamera.Main;
        if (Clock.Time < nextLook || camera == null) return;
        nextLook = Clock.Time + BetweenLooks;
        tags.Clear();
        taken.Clear();
        if (Scenes.Find<ResultsUIRoot>() != null || Scenes.Find<GameOverUIRoot>() != null)
        {
            foreach (var tag in Object.Children)
                if (tag.GetInChildren<TagLook>() is { } look) look.HasRoom = false;     // now others say how it has ended
            return;
        }

        var eye = camera.Transform.Position;
        foreach (var tag in Object.Children)
            if (tag.IsActive && tag.GetInChildren<TagLook>() is { Racer: { } racer } look)
                tags.Add((racer.IsPlayer ? 0 : Vector3.Distance(eye, racer.CharacterWorldPosition), look));
        tags.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        var view = new Rect(Edge, Edge, GameView.Width / GameView.ScaleFactor - 2 * Edge, GameView.Height / GameView.ScaleFactor - Counters);
        figures.Clear();
        foreach (var (_, tag) in tags) figures.Add((tag.Racer!, Figure(camera, tag.Seen)));
        foreach (var (_, tag) in tags)
        {
            var area = tag.Area;
            var racer = tag.Racer!;
            if (racer.IsPlayer) taken.Add(Figure(camera, tag.Seen));
            tag.HasRoom = racer.IsPlayer ? area.Y > Advice : taken.Count <= Most && Holds(view, area) && !taken.Exists(other => Touch(other, area))
                && !figures.Exists(other => other.Racer != racer && Touch(other.Area, area))
                && !(racer._follower.Spline is { } way && Sight.IsBlocked(way, eye, tag.Seen));
            if (tag.HasRoom) taken.Add(area.Grow(Apart));
        }
    }

    private static Rect Figure(OutputCamera camera, Vector3 place)
    {
        Vector3 feet = camera.WorldToScreen(place) / GameView.ScaleFactor,
            head = camera.WorldToScreen(place + new Vector3(0, Tall, 0)) / GameView.ScaleFactor;
        float high = head.Y - feet.Y, broad = high * Broad / Tall;
        return new(feet.X - broad / 2, feet.Y - high * .2f, broad, high * 1.2f);
    }

    private static bool Holds(in Rect whole, in Rect part) =>
        part.X >= whole.X && part.Right <= whole.Right && part.Y >= whole.Y && part.Top <= whole.Top;

    private static bool Touch(in Rect one, in Rect other) =>
        one.X < other.Right && other.X < one.Right && one.Y < other.Top && other.Y < one.Top;
}
