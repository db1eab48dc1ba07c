namespace Quandrel.Application.Hats;

using System.Numerics;
using Quandrel.Application.UI.Utils;

/// <summary>Fits a hat into a screen. Hats hang on the middle of a head, so the place that holds one is moved to centre the hat.</summary>
public sealed class UIHatBehaviour : UIModelBehaviour
{
    /// <summary>In the measure of the hat's parent.</summary>
    public float _uiYOffset;

    public UIHatBehaviour() => _uiScale = 2;

    public override void SetupForUIWithUIScaleAndOffset()
    {
        var parent = Object.Parent;
        if (parent != null) parent.Transform.LocalPosition += new Vector3(0, _uiYOffset * parent.Transform.LocalScale.Y, 0);
        base.SetupForUIWithUIScaleAndOffset();
    }
}
