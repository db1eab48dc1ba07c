namespace Quandrel.FuseSprint;

using System.Globalization;
using Quandrel.Runtime;

/// <summary>Makes copies of a template ahead of their use. What comes back is put away until the pool goes.</summary>
public sealed class TemplatePool : Component
{
    private const int Refill = 10;

    private readonly Queue<SceneObject> _pool = [];
    private Template _template = null!;

    public void Initialize(Template template, int startSize)
    {
        _template = template;
        _pool.EnsureCapacity(startSize);
        InitializeObjects(startSize);
        Log.Info(string.Format(CultureInfo.InvariantCulture, "Created a pool for {0}, start size {1}", template.Inert.Name, startSize));
    }

    /// <summary>Switched on; it stays below the pool until its user moves it.</summary>
    public SceneObject Get()
    {
        if (_pool.Count == 0) InitializeObjects(Refill);
        var instance = _pool.Dequeue();
        (instance.Get<TemplatePoolReference>() ?? instance.AddNew<TemplatePoolReference>()).SetPool(this);
        instance.SetActive(true);
        return instance;
    }

    public SceneObject[] Get(int count)
    {
        var instances = new List<SceneObject>(Math.Max(count, 0));
        for (int i = 0; i < count; i++)
            if (Get() is var instance && instance != null) instances.Add(instance);
        return [.. instances];
    }

    /// <summary>Giving something back twice changes nothing; after the pool is gone, nobody else would take it away.</summary>
    public void Release(SceneObject instance)
    {
        if (instance == null) return;
        if (Object.IsMarked)
        {
            instance.Destroy();
            return;
        }

        instance.SetParent(Object);
        instance.SetActive(false);
    }

    public void ReparentObjects()
    {
        foreach (var instance in _pool) instance.SetParent(Object);
    }

    public void DisposePool()
    {
        int count = 0;
        for (; _pool.TryDequeue(out var instance); count++) instance.Destroy();
        Log.Info(string.Format(CultureInfo.InvariantCulture, "Disposing of {0} and destroying {1} pooled items", Object.Name, count));
        Object.Destroy();
    }

    internal void InitializeObjects(int count)
    {
        for (int i = 0; i < count; i++) _pool.Enqueue(CreateObjectInstance());
    }

    private SceneObject CreateObjectInstance()
    {
        var instance = _template.Create(Object);
        instance.SetActive(false);
        instance.Require<TemplatePoolReference>().SetPool(this);
        return instance;
    }
}
