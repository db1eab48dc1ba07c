/*
 * Finds or makes the pool for a template and hangs each new pool below this object. The static
 * methods do the same through the provider found in the scenes.
 */
namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>Keeps one pool for each template of its scene.</summary>
public sealed class TemplatePoolProvider : Component
{
    private readonly Dictionary<Template, TemplatePool> _pools = [];

    public static TemplatePool GetPoolFromFirstController(Template template, int startSize) => First.GetPool(template, startSize);

    public static void DisposePoolsFromFirstController() => First.DisposePools();

    private static TemplatePoolProvider First =>
        Scenes.Find<TemplatePoolProvider>() ?? throw new InvalidOperationException($"No scene has a {nameof(TemplatePoolProvider)}.");

    /// <param name="startSize">How many copies a new pool makes at once.</param>
    public TemplatePool GetPool(Template template, int startSize)
    {
        // The start size counts only when a pool is made; a known pool is returned as it is.
        if (_pools.TryGetValue(template, out var known) && known != null) return known;
        var pool = new TemplatePool();
        // The pool needs its object before Initialize, which creates the copies below it.
        Object.Add(new SceneObject(template.Inert.Name + " pool") { pool });
        pool.Initialize(template, startSize);
        return _pools[template] = pool;
    }

    public void DisposePools()
    {
        foreach (var pool in _pools.Values) pool.DisposePool();
        _pools.Clear();
    }
}
