namespace Quandrel.MunchSwellPrototype;

using System.Globalization;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Says that a land has an end, and how near it is.</summary>
internal static class HowMuchIsLeft
{
    /// <summary>So many he eats without a word.</summary>
    public const int FirstBites = 3;

    private const float Seconds = 3.5f;

    /// <summary>The last ones stand far apart: now each of them counts.</summary>
    private const string Number = "Only {0} left to eat!";

    private static readonly (float Left, string Text)[] Goals =
    [
        (1, "Eat the whole land!"), (.75f, "A quarter of it is eaten!"), (.5f, "Half of it is eaten!"), (.25f, "Only a quarter is left!"),
        (.15f, Number), (.08f, Number), (.04f, Number), (.02f, Number),
    ];

    public static SceneObject Build(Feast feast)
    {
        int told = 0;
        float until = 0;
        string text = "";
        return HintLine.While(() =>
        {
            int due = feast.Eaten > FirstBites ? Goals.Count(goal => feast.Left <= goal.Left) : 0;
            if (due > told)
            {
                (told, until) = (due, Clock.Time + Seconds);
                text = string.Format(CultureInfo.InvariantCulture, Goals[told - 1].Text, MathF.Round(feast.Left * feast.All));
            }

            return Clock.Time < until && feast.Left > 0 ? text : "";
        });
    }
}
