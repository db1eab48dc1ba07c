namespace Quandrel.Runtime;

/// <summary>Coming to life, being switched on and off, and destruction. Hooks may move and destroy objects in the middle of each.</summary>
public sealed partial class SceneObject
{
    // ---- switching on and off --------------------------------------------------------------------------------------

    public void SetActive(bool active)
    {
        if (activeSelf == active || IsDestroyed) return;
        activeSelf = active;
        Settle();
    }

    /// <summary>Brings the object into a scene (or leaves none) and lets its hooks follow.</summary>
    internal void Move(Scene? scene)
    {
        if (scene is null) Deactivate();        // it still needs its world to leave it
        if (!ReferenceEquals(Scene, scene)) Assign(scene);
        Settle();
    }

    internal void Assign(Scene? scene)
    {
        Scene = scene;
        for (int i = 0; i < ChildList.Count; i++) ChildList[i].Assign(scene);
    }

    /// <summary>Makes what runs agree with what is switched on.</summary>
    private void Settle()
    {
        if (World is not { } world || IsDestroyed) return;
        world.StructureVersion++;
        bool wanted = activeSelf && (Parent is null || Parent.IsActive);
        if (wanted && !IsActive)
        {
            world.Awakenings++;
            MarkActive();
            CreateAll();
            EnableAll();
            if (--world.Awakenings == 0) Finish(world.MovedMeanwhile);
        }
        else if (!wanted)
        {
            Deactivate();
        }
        else if (world.Awakenings > 0)
        {
            world.MovedMeanwhile.Add(this);     // its former family may already have passed it by
        }
    }

    private static void Finish(List<SceneObject> moved)
    {
        for (int i = 0; i < moved.Count; i++) moved[i].CreateAll();
        for (int i = 0; i < moved.Count; i++) moved[i].EnableAll();
        moved.Clear();
    }

    private void MarkActive()
    {
        if (!activeSelf) return;
        IsActive = true;
        if (disableSource is { IsCancellationRequested: true }) disableSource = null;
        for (int i = 0; i < ChildList.Count; i++) ChildList[i].MarkActive();
    }

    private void CreateAll()
    {
        for (int i = 0; i < ComponentList.Count && IsActive; i++) ComponentList[i].Create();
        for (int i = 0; i < ChildList.Count && IsActive;)
        {
            var child = ChildList[i];
            child.CreateAll();
            i = After(child, i);
        }
    }

    private void EnableAll()
    {
        for (int i = 0; i < ComponentList.Count && IsActive; i++) ComponentList[i].Enable();
        for (int i = 0; i < ChildList.Count && IsActive;)
        {
            var child = ChildList[i];
            child.EnableAll();
            i = After(child, i);
        }
    }

    /// <summary>The place of the next child, also when a hook has moved or destroyed some. Whoever is visited twice does nothing.</summary>
    private int After(SceneObject child, int place) =>
        place < ChildList.Count && ReferenceEquals(ChildList[place], child) ? place + 1 : ChildList.IndexOf(child) + 1;

    private void Deactivate()
    {
        if (!IsActive) return;
        IsActive = false;
        for (int i = 0; i < ComponentList.Count; i++) ComponentList[i].Disable();
        for (int i = 0; i < ChildList.Count;)
        {
            var child = ChildList[i];
            child.Deactivate();
            i = After(child, i);
        }

        Fire(disableSource);
    }

    private void Fire(CancellationTokenSource? source)
    {
        try { source?.Cancel(); }
        catch (AggregateException error) { Log.Error(error, $"A listener to the end of \"{Path}\""); }
    }

    // ---- destruction -----------------------------------------------------------------------------------------------

    /// <summary>Destroys the object with all below it at the end of the frame; searches skip it at once.</summary>
    public void Destroy()
    {
        if (marked || IsDestroyed) return;
        marked = true;
        if (World is { } world) world.Graveyard.Add(this);
        else DestroyNow();
    }

    /// <summary>Destroys at once; for the few who read names and children again in the same call.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed) return;
        marked = true;
        var world = World;
        Deactivate();
        Bury(world);
        Unlink();
        if (world is not null) world.StructureVersion++;
    }

    private void Bury(World? world)
    {
        if (IsDestroyed) return;
        for (int i = 0; i < ComponentList.Count; i++) ComponentList[i].Destroy();
        for (int i = 0; i < ChildList.Count;)
        {
            var child = ChildList[i];
            child.Bury(world);
            i = After(child, i);
        }

        IsDestroyed = true;
        for (int i = 0; i < ComponentList.Count; i++) ComponentList[i].IsDestroyed = true;
        Fire(disableSource);
        Fire(destroySource);
        world?.Announce(this);
    }

    internal void Drop(Component component)
    {
        component.Disable();
        component.Destroy();
        component.IsDestroyed = true;
        ComponentList.Remove(component);
    }
}
