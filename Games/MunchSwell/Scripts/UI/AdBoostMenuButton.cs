/*
 * Shows a boost key as loading, ready or taken. Initialize ties the first two to the ad-loaded
 * value, and SetComplete makes the last one final, since later changes of that value are then
 * ignored.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Runtime;
using R3;
using static MunchSwellStatic;

/// <summary>A boost for the next attempt, paid with a video.</summary>
public sealed class AdBoostMenuButton : Component
{
    private static readonly Rgba Grey = new(128, 128, 128);

    public required MenuBoostType _boostType;
    public required Image _adIcon;
    public required SceneObject _adLoading, _completedIcon;
    public required Button _button;

    private bool _isComplete;

    public MenuBoostType BoostType => _boostType;
    public Button Button => _button;

    public void Initialize(ReadOnlyReactiveProperty<bool> adLoaded)
    {
        _adIcon.Enabled = true;
        _completedIcon.SetActive(false);
        adLoaded.Subscribe(ShowAdLoaded).RegisterTo(DestroyToken);
    }

    public void SetComplete()
    {
        _isComplete = true;
        _adIcon.Enabled = false;
        _completedIcon.SetActive(true);
        _adLoading.SetActive(false);
        _button.Interactable = false;
    }

    private void ShowAdLoaded(bool isLoaded)
    {
        // Without this, a video that loads after the boost was taken would make the button
        // pressable again.
        if (_isComplete) return;
        _adIcon.Colour = isLoaded ? Rgba.White : Grey;
        _adLoading.SetActive(!isLoaded);
        _button.Interactable = isLoaded;
    }
}
