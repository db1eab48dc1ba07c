namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>
/// One line over the board: why a cell does not join the line, how stars are won and made, and, for the first lines that are drawn among them,
/// what the burning ones do. While a line grows it tells what its number is good for. Whoever plays for two is told first that nobody draws for
/// Violet.
/// </summary>
public sealed class Advice : Component
{
    private const int Lines = 1;
    private const float RefusalSeconds = 1.6f;
    private const string UnripeStar = "Grey stars count next turn!";

    private int drawn;
    private bool wasPlaying, hasStar, hasMade, hasSecond;
    private string refusal = "";
    private float left;
    private LineHint? hint;

    public required GridManager Grid { get; init; }
    public required Label Text { get; init; }

    private string HowStarsAreMade => $"{Grid.orbRequirement} in one line make a star!";

    protected override void OnCreated()
    {
        Grid.Refused += cell =>
        {
            (refusal, left) = (cell.prop != null && cell.prop.orb ? UnripeStar : "Only a star changes the colour!", RefusalSeconds);
        };
        Grid.Happened += (what, _) =>
        {
            hasStar |= what == GridManager.Happening.OrbTaken;
            hasMade |= what == GridManager.Happening.OrbDropped;
        };
        Grid.BoardLoaded += _ => (left, hasMade) = (0, false);
    }

    protected override void OnStarted() => hint = Scenes.Find<LineHint>();

    protected override void OnUpdate()
    {
        bool isPlaying = Grid.gameState == GridManager.State.play, burns = false, hasStars = false;
        foreach (var cell in Grid.cells)
        {
            if (cell.prop == null) continue;
            burns |= cell.prop.enraged;
            hasStars |= cell.prop.orb;
        }

        if (isPlaying && !wasPlaying && burns) drawn++;
        hasSecond |= isPlaying && Grid.previousPlayerTurn == GridManager.State.playerBTurn;
        wasPlaying = isPlaying;
        if (!isPlaying || refusal != UnripeStar) left -= Clock.Delta;      // a quick line is over before one has read why it left the star out
        Text.Text = isPlaying ? "" : left > 0 ? refusal
            : Grid.gameState == GridManager.State.playerBTurn && !hasSecond ? "Violet is your friend beside you!"
            : !hasStars || Grid.Line.Count > (hasMade ? Grid.orbRequirement : 1) ? HowStarsAreMade
            : !hasStar ? "Draw through the stars!"
            : drawn == 0 && hint != null && hint.IsForAnother ? "Both friends are yours!"
            : burns && drawn <= Lines ? "Burning ones bite their neighbours!" : hasMade ? "" : HowStarsAreMade;
    }
}
