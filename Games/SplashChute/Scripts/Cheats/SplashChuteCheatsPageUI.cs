namespace Quandrel.SplashChute.Cheats;

using Games.SplashChute.Scripts.SaveState;
using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.SplashChute.SaveState;

/// <summary>Shows where the player stands. Worlds and tracks are counted from 0.</summary>
public sealed class SplashChuteCheatsPageUI : CheatsPageUI
{
    public required Label _worldNumberLabel, _trackNumberLabel, _totalLevelNumberLabel;

    /// <summary>Room for the racers' speeds; nothing is written there yet.</summary>
    public Label[] _sliderSpeedLabels = [];

    public void Setup(ISaveStateController saveStateController)
    {
        var record = saveStateController.GetSplashChuteSaveState();
        _worldNumberLabel.Text = record.GetWorldNumber().ToInvariantString();
        _trackNumberLabel.Text = record.GetTrackNumber().ToInvariantString();
        _totalLevelNumberLabel.Text = record.GetTotalWonLevelsCount().ToInvariantString();
    }
}
