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
    }

    private int next = -1;
    private (int Done, int All)? told;
    private Lesson? toldOf;

    public required Lesson[] All { get; init; }
    public required Label Text { get; init; }
    public required SceneObject Arrow { get; init; }

    /// <summary>Where the next thing is to be done, if it is anywhere.</summary>
    public Vector3? Place => next >= 0 && next < All.Length ? All[next].Place : null;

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
        Arrow.SetActive(isLeft && All[number].Place is not null);
        if (!isLeft) return;
        Tell(All[number]);
        Text.Transform.TweenPunchScale(new(.15f), .4f, 2, .5f);
        if (All[number].Place is { } place) Arrow.Transform.Position = place;
    }

    private void Tell(Lesson lesson)
    {
        var count = lesson.Count?.Invoke();
        if (count == told && lesson == toldOf) return;
        (told, toldOf) = (count, lesson);
        Text.Text = count is var (done, all) ? $"{lesson.Text} {Math.Min(done, all)}/{all}" : lesson.Text;
    }
}
