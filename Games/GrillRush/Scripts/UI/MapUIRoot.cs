/*
 * Keeps the map open until either close button is clicked, and turns the Android back button into
 * a click on _closeButton when that is in reach.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <inheritdoc cref="MapUIHandle"/>
public sealed class MapUIRoot : UIRoot<MapUIHandle>
{
    public required Button _closeButton, _fullScreenCloseButton;

    protected override void Init() { }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _fullScreenCloseButton, _closeButton);

    protected override bool HandleAndroidBackButton() => _closeButton.ClickIfInReach();
}
