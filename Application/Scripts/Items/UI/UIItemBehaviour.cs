namespace Quandrel.Application.Items.UI;

using Quandrel.Application.UI.Utils;

/// <summary>Fits an item into a screen.</summary>
public sealed class UIItemBehaviour : UIModelBehaviour
{
    /// <summary>Asked once a screen shows the item: whoever measures a model waits for its shape.</summary>
    public Func<float>? _measureUIScale;

    public override void SetupForUIWithUIScaleAndOffset()
    {
        if (_measureUIScale is not null) _uiScale = _measureUIScale();
        base.SetupForUIWithUIScaleAndOffset();
    }
}
