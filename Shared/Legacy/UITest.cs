using Quandrel.Runtime;

/// <summary>Tells touches of the world from those of buttons.</summary>
public sealed class UITest : SingletonBehaviour<UITest>
{
    public static UITest? instance => Instance;

    public int UILayer => Layers.UI;

    /// <summary>What the pointer would touch; empty over the world.</summary>
    public static List<SceneObject> GetEventSystemRaycastResults() => Input.ElementAt(Input.Pointer.Position) is { } element ? [element] : [];

    public bool IsPointerOverUIElement() => GetEventSystemRaycastResults().Count > 0;
}
