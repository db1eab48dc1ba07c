namespace Quandrel.Application.Pets;

using Quandrel.Application.UI.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The root of a pet's figure. Where the pet lives and moves about, other components join it on the same object.</summary>
public sealed class PetVisuals : Component, IPetVisuals
{
    /// <summary>Builds the figure anew, with a component like this on its root.</summary>
    public required Func<SceneObject> _figure;

    public Option<IUIModelBehaviour> UIItemBehaviour => Object.Get<IUIModelBehaviour>().ToOption();

    public IPetVisuals Instantiate(Transform parent)
    {
        var figure = _figure();
        parent.Object.Add(figure);
        return figure.Get<PetVisuals>() ?? throw new InvalidOperationException($"\"{figure.Path}\" is no pet.");
    }

    public void Destroy() => Object.Destroy();
}
