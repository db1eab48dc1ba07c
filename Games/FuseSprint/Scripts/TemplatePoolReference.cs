namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>Lets what came out of a pool find its way back.</summary>
public sealed class TemplatePoolReference : Component
{
    private TemplatePool? _pool;

    public void SetPool(TemplatePool pool) => _pool = pool;

    public void ReleaseToPool()
    {
        if (_pool != null) _pool.Release(Object);
        else Object.Destroy();
    }
}
