namespace Quandrel.MunchSwellPrototype;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Says that a land has an end, and how near it is.</summary>
internal static class HowMuchIsLeft
{
    /// <summary>So many he eats without a word.</summary>
    public const int FirstBites = 3;

    private const float Seconds = 3.5f;

    private static readonly (float Left, string Text)[] Goals =
    [
        (1, "Eat the whole land!"), (.75f, "A quarter of it is eaten!"), (.5f, "Half of it is eaten!"), (.25f, "Only a quarter is left!"),
        (.08f, "Nearly all gone!"),
    ];

    public static SceneObject Build(Feast feast)
    {
        int told = 0;
        float until = 0;
        return HintLine.While(() =>
        {
            int due = feast.Eaten > FirstBites ? Goals.Count(goal => feast.Left <= goal.Left) : 0;
            if (due > told) (told, until) = (due, Clock.Time + Seconds);
            return Clock.Time < until && feast.Left > 0 ? Goals[told - 1].Text : "";
        });
    }
}
