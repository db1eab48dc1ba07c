using Quandrel.Runtime;

/// <summary>
/// Instances of one template that are used again and again. Whoever has one gives it back by switching it off. All who ask for the same
/// template share its pool.
/// </summary>
public sealed class TemplatePool : Component
{
    private sealed class Registry : IWorldSystem
    {
        public readonly Dictionary<Template, TemplatePool> Pools = [];

        public void Attach(World world) { }
    }

    private Template _template = null!;
    private Transform?[] _pool = [];

    private static Dictionary<Template, TemplatePool> Pools => World.Current.Get<Registry>().Pools;

    /// <param name="startSize">So many are made at once.</param>
    /// <param name="maxSize">It never holds more.</param>
    public static TemplatePool GetPool(Template template, int startSize, int maxSize)
    {
        if (Pools.TryGetValue(template, out var known) && known != null) return known;
        var pool = new TemplatePool();
        Scenes.Active.Add(new SceneObject(template.Inert.Name + " pool") { pool });
        pool.Initialize(template, startSize, maxSize);
        Pools[template] = pool;
        return pool;
    }

    public static void DisposePools()
    {
        foreach (var pool in Pools.Values)
            if (pool != null) pool.DisposePool();
        Pools.Clear();
    }

    /// <summary>None while all of them are in use.</summary>
    public Transform? Get()
    {
        for (int i = 0; i < _pool.Length; i++)
        {
            if (_pool[i] is not { } item || item.Object == null) return _pool[i] = CreateObjectInstance(active: true);
            if (item.Object.IsActive) continue;
            item.Object.SetActive(true);
            return item;
        }

        return null;
    }

    /// <summary>Fewer than asked for, once all are in use.</summary>
    public Transform[] Get(int itemCount)
    {
        var items = new List<Transform>();
        while (items.Count < itemCount && Get() is { } item) items.Add(item);
        return [.. items];
    }

    public void Release(Transform obj)
    {
        obj.Object.SetParent(Object);
        obj.Object.SetActive(false);
    }

    public void ReparentObjects()
    {
        foreach (var item in _pool)
            if (item is not null && item.Object != null) item.Object.SetParent(Object);
    }

    private void Initialize(Template template, int startSize, int maxSize)
    {
        (_template, _pool) = (template, new Transform?[maxSize]);
        for (int i = 0; i < Math.Min(startSize, maxSize); i++) _pool[i] = CreateObjectInstance(active: false);
        Log.Info($"Created a pool for {template.Inert.Name}, start size {startSize} max {maxSize}");
    }

    private Transform CreateObjectInstance(bool active)
    {
        if (active) return _template.Create(Object).Transform;
        Object.SetActive(false);        // what is made for later does not come to life yet
        var item = _template.Create(Object);
        item.SetActive(false);
        Object.SetActive(true);
        return item.Transform;
    }

    private void DisposePool()
    {
        int count = 0;
        foreach (var item in _pool)
        {
            if (item is null || item.Object == null) continue;
            item.Object.Destroy();
            count++;
        }

        Object.Destroy();
        Log.Info($"Disposing of {Object.Name} and destroying {count} pooled items");
    }
}
