namespace Quandrel.Shared.Upgrades;

using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>The key of one upgrade, with everything on it that tells whether it can be had, and how.</summary>
public sealed class UpgradeKey : Component
{
    /// <summary>The price of what cannot be bought any more.</summary>
    public const int TopLevel = -1;

    private const string MAX = "MAX";
    private const float LabelSeconds = 0.7f;

    public required Button _button;
    public required Label _levelText, _levelCostText;

    /// <summary>A video pays for it; no video is ready yet.</summary>
    public required SceneObject _levelUpFree, _levelUpAdLoading;

    /// <summary>It can be paid; it can be paid twice.</summary>
    public required SceneObject _levelUpPointer, _levelUpLabel;
    public required Particles _levelUpParticles;

    private bool _isLabelShown;

    public bool IsPointing => _levelUpPointer.ActiveSelf;

    public void Refresh(int cost, int coins, bool isAdLoaded)
    {
        bool isTop = cost == TopLevel, isPayable = !isTop && coins >= cost, isForVideo = !isTop && !isPayable;
        _levelCostText.Text = isTop ? MAX : $"<sprite name=\"Bill\"> {cost.ToInvariantString()}";
        _button.Interactable = isPayable || (isForVideo && isAdLoaded);
        _levelUpPointer.SetActive(isPayable);
        _levelUpFree.SetActive(isForVideo && isAdLoaded);
        _levelUpAdLoading.SetActive(isForVideo && !isAdLoaded);
        ShowLabel(isPayable && coins >= (long)cost * 2);
    }

    /// <summary>Leaves the hint to the other key.</summary>
    public void HidePointer()
    {
        _levelUpPointer.SetActive(false);
        ShowLabel(false);
    }

    public void Celebrate(int sparks) => _levelUpParticles.Emit(sparks);

    private void ShowLabel(bool isShown)
    {
        if (_isLabelShown == isShown) return;
        _isLabelShown = isShown;
        var label = _levelUpLabel.Transform;
        label.KillTweens();
        if (isShown) label.LocalScale = default;
        _levelUpLabel.SetActive(true);
        label.TweenScale(isShown ? 1 : 0, LabelSeconds).OnComplete(() => _levelUpLabel.SetActive(isShown));
    }
}
