namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>Says what the burning ones do, for the first few lines that are drawn among them.</summary>
public sealed class FireWarning : Component
{
    private const int Lines = 3;

    private int _drawn;
    private bool _wasPlaying;

    public required GridManager Grid { get; init; }
    public required Label Text { get; init; }

    protected override void OnUpdate()
    {
        bool isPlaying = Grid.gameState == GridManager.State.play, burns = Grid.cells.Exists(static cell => cell.prop != null && cell.prop.enraged);
        if (isPlaying && !_wasPlaying && burns) _drawn++;
        _wasPlaying = isPlaying;
        Text.Text = burns && !isPlaying && _drawn < Lines ? "Burning ones bite their neighbours!" : "";
    }
}
