namespace Quandrel.Application.UI.Utils;

/// <summary>A model of the world that can stand inside a screen.</summary>
public interface IUIModelBehaviour
{
    /// <summary>Takes the size and place that the model has in screens.</summary>
    void SetupForUIWithUIScaleAndOffset();

    void SetupForUIWithoutUIScale();
}
