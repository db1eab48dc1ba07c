namespace Quandrel.Application.Pets;

using Quandrel.Application.UI.Utils;
using Quandrel.Utils;

/// <summary>A pet's figure.</summary>
public interface IPetVisuals : IPetVisualsTemplate
{
    /// <summary>What fits the figure into a screen.</summary>
    Option<IUIModelBehaviour> UIItemBehaviour { get; }

    void Destroy();
}
