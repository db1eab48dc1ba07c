namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>The key of one upgrade: from which level to which, and for how much.</summary>
public sealed class UpgradeOffer : Component
{
    private const float Faded = 0.3f;

    public required Button _upgradeButton;

    /// <summary>What is shown while coins pay, and while a video does.</summary>
    public required SceneObject _supplyCost, _byAd;

    public required Label _currentLevel, _nextLevel, _cost;

    /// <summary>The price goes on to be seen beside the video.</summary>
    public required Label _unpaidCost;
    public required CanvasGroup _canvasGroup;

    private bool _isForVideo;
    private int _price, _coins;

    public void Follow(
        ReadOnlyReactiveProperty<int> level, ReadOnlyReactiveProperty<int> cost, ReadOnlyReactiveProperty<bool> isForVideo,
        ReadOnlyReactiveProperty<int> coins)
    {
        level.Subscribe(number =>
        {
            _currentLevel.Text = number.ToInvariantString();
            _nextLevel.Text = (number + 1).ToInvariantString();
        }).RegisterTo(DestroyToken);
        cost.Subscribe(price =>
        {
            _cost.Text = _unpaidCost.Text = price.ToInvariantString();
            _price = price;
            Refresh();
        }).RegisterTo(DestroyToken);
        isForVideo.Subscribe(isOffered =>
        {
            _isForVideo = isOffered;
            _supplyCost.SetActive(!isOffered);
            _byAd.SetActive(isOffered);
            Refresh();
        }).RegisterTo(DestroyToken);
        coins.Subscribe(amount =>
        {
            _coins = amount;
            Refresh();
        }).RegisterTo(DestroyToken);
    }

    private void Refresh()
    {
        bool isEnabled = _isForVideo || _coins >= _price;
        _upgradeButton.Interactable = isEnabled;
        _canvasGroup.Alpha = isEnabled ? 1 : Faded;
    }
}
