namespace Quandrel.FuseSprint.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>A seal beside the title: how much strength the last wall has left to the winner.</summary>
internal sealed class Surplus : Component
{
    protected override void OnStarted()
    {
        var row = Scenes.Find<CharacterEngine>();
        var winner = row == null ? null : row.FinalRunner;
        if (winner == null || winner.GetPower() <= 0) return;
        Object.Add(Widgets.Seal(RectTransform.At(Anchor.Centre, 0, 0, 170, 170), $"+{winner.GetPower()}", Theme.Treat));
    }
}
