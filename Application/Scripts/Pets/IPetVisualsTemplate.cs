namespace Quandrel.Application.Pets;

using Quandrel.Runtime;

/// <summary>Builds a pet's figure.</summary>
public interface IPetVisualsTemplate
{
    IPetVisuals Instantiate(Transform parent);
}
