namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Says what can be done next, one thing at a time, with an arrow over the place; whoever does it early hears no word of it.</summary>
public sealed class Lessons : Component
{
    public sealed record Lesson(string Text, Func<bool> IsDone, Vector3? Place = null)
    {
        /// <summary>How much of it is done, and how much there is to do.</summary>
        public Func<(int Done, int All)>? Count { get; init; }

        /// <summary>For what leads from place to place: what is to be done at this moment, and where.</summary>
        public Func<(string Text, Vector3? Place)>? Now { get; init; }
    }

    private int next = -1;
    private (int Done, int All)? told;
    private Lesson? toldOf;

    public required Lesson[] All { get; init; }
    public required Label Text { get; init; }
    public required SceneObject Arrow { get; init; }

    /// <summary>
    /// Whether an arrow over a place helps: over the head of who is there it only hides him, and over ground below the picture it seems to mean
    /// whatever is seen behind it.
    /// </summary>
    public required Func<Vector3, bool> CanPoint { get; init; }

    /// <summary>Where the next thing is to be done, if it is anywhere.</summary>
    public Vector3? Place => next >= 0 && next < All.Length ? PlaceOf(All[next]) : null;

    protected override void OnUpdate()
    {
        if (next < 0) Show(0);
        while (next < All.Length && All[next].IsDone()) Show(next + 1);
        if (next < All.Length) Tell(All[next]);
    }

    private void Show(int number)
    {
        next = number;
        bool isLeft = number < All.Length;
        Text.Object.SetActive(isLeft);
        Arrow.SetActive(false);
        if (!isLeft) return;
        Tell(All[number]);
        Text.Transform.TweenPunchScale(new(.15f), .4f, 2, .5f);
    }

    private static Vector3? PlaceOf(Lesson lesson) => lesson.Now is { } now ? now().Place : lesson.Place;

    private void Tell(Lesson lesson)
    {
        var place = PlaceOf(lesson);
        bool isShown = place is { } due && CanPoint(due);
        if (Arrow.ActiveSelf != isShown) Arrow.SetActive(isShown);
        if (place is { } at) Arrow.Transform.Position = at;
        if (lesson.Now is { } now)
        {
            if (Text.Text != now().Text) Text.Text = now().Text;
            return;
        }

        var count = lesson.Count?.Invoke();
        if (count == told && lesson == toldOf) return;
        (told, toldOf) = (count, lesson);
        Text.Text = count is var (done, all) ? $"{lesson.Text} {Math.Min(done, all)}/{all}" : lesson.Text;
    }
}
