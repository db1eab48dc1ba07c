namespace Quandrel.ClashPair;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Scores, whose turn it is, the line with its power, and the boards to choose from.</summary>
public sealed class UIManager : SingletonBehaviour<UIManager>
{
    /// <summary>Stays at the end of the line.</summary>
    public required SceneObject cursor;

    public required Label powerNumberText;

    /// <summary>Shown while the line ends on somebody.</summary>
    public required SceneObject cursorAttackIcon;

    public required SceneObject playerATurnBanner, playerBTurnBanner, playingBanner, playerAVictoryMessage, playerBVictoryMessage, drawMessage;

    /// <summary>The line that is drawn, and the one that waits for the other side.</summary>
    public required LineRenderer lineRend, lastLineRend;

    public required Label p1ScoreText, p2ScoreText, modeText;
    public required Template<LoadLevelButton> loadLevelButtonTemplate;
    public required SceneObject levelList;

    public static UIManager? instance => Instance;

    public void ShowScores(string first, string second) => (p1ScoreText.Text, p2ScoreText.Text) = (first, second);

    public void SetBanner(GridManager.State state)
    {
        playerATurnBanner.SetActive(state == GridManager.State.playerATurn);
        playerBTurnBanner.SetActive(state == GridManager.State.playerBTurn);
        playingBanner.SetActive(state == GridManager.State.play);
    }

    public void BeginLine()
    {
        lineRend.Clear();
        lineRend.FadeIn();
        cursorAttackIcon.SetActive(false);
    }

    public void ShowLine(IReadOnlyList<Cell> line, int power)
    {
        lineRend.Show(line);
        powerNumberText.Text = power.ToInvariantString();
        var place = (RectTransform)cursor.Transform;
        place.PlaceOver(line[^1].Transform.Position);
    }

    public void EndLine()
    {
        lineRend.FadeOff();
        cursor.SetActive(false);
    }

    public void ShowLastLine(IReadOnlyList<Cell> line)
    {
        lastLineRend.Show(line);
        lastLineRend.FadeIn();
    }

    public void HideLastLine() => lastLineRend.FadeOff();

    protected override void OnStarted()
    {
        foreach (string name in GridManager.instance!.levelNames) loadLevelButtonTemplate.Create(levelList).SetUp(name);
    }
}
