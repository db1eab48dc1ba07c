namespace Quandrel.Runtime;

/// <summary>An object built from a template asset. Disposing it destroys the object and ends the use of the template.</summary>
public sealed class AssetInstance : IDisposable
{
    private readonly AssetHandle<Template> template;

    internal AssetInstance(AssetHandle<Template> template, SceneObject? parent)
    {
        this.template = template;
        try { Object = template.Result.Create(parent); }
        catch (Exception error)
        {
            template.Dispose();
            throw new InvalidOperationException($"Template \"{template.Address}\" cannot be built: {error.Message}", error);
        }
    }

    /// <summary>None once it was destroyed, by whomever.</summary>
    public SceneObject Object { get; }

    public void Dispose()
    {
        Object.Destroy();
        template.Dispose();
    }
}
