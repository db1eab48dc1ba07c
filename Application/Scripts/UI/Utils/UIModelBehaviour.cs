namespace Quandrel.Application.UI.Utils;

using System.Numerics;
using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;

/// <summary>Base of all that fits a model of the world into a screen. Sits on the model's root.</summary>
public abstract class UIModelBehaviour : Component, IUIModelBehaviour
{
    private const string UI_LAYER = "UI";

    /// <summary>Those that take the material for screens; all others keep their own.</summary>
    public List<MeshRenderer> _renderers = [];

    public Material? _uiMaterial;
    public float _uiScale = 1;

    public virtual void SetupForUIWithUIScaleAndOffset()
    {
        Transform.LocalScale = new Vector3(_uiScale);
        SetupForUIWithoutUIScale();
    }

    public void SetupForUIWithoutUIScale()
    {
        if (_uiMaterial is not null)
            foreach (var renderer in _renderers) renderer.SharedMaterial = _uiMaterial;
        int layer = Layers.Find(UI_LAYER);
        if (layer > 0) Object.SetLayerForAllChildren(layer);
    }
}
