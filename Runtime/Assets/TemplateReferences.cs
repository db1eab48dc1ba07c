namespace Quandrel.Runtime;

/// <summary>Builds objects from references to templates.</summary>
public static class TemplateReferences
{
    /// <summary>Builds an object from the template, under a parent or at the root of the active scene.</summary>
    public static AssetInstance Instantiate(this AssetReference<Template> reference, SceneObject? parent = null) => new(reference.Load(), parent);
}
