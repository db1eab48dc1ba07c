namespace Quandrel.Runtime;

/// <summary>
/// Components that take part in one station of the frame, in the order in which they joined. Leaving is free at any moment,
/// also while the list runs; who joins while it runs takes part from the next frame on.
/// </summary>
internal sealed class ComponentList(Action<Component, int> setSlot)
{
    private Component?[] items = new Component?[64];
    private int count, holes;

    public void Add(Component component)
    {
        if (count == items.Length) Array.Resize(ref items, count * 2);
        setSlot(component, count);
        items[count++] = component;
    }

    public void Remove(int slot)
    {
        setSlot(items[slot]!, -1);
        items[slot] = null;
        holes++;
    }

    /// <summary>Calls everyone once. Who fails is reported, and holds up nobody.</summary>
    public void Run<T>() where T : IStation
    {
        int end = count, i = 0;
        while (i < end)
        {
            Component? called = null;
            try     // one guard around all of them costs less than one around each
            {
                while (i < end)
                    if ((called = items[i++]) is not null) T.Call(called);
            }
            catch (Exception error) { called!.Report(error, T.Hook); }
        }

        if (holes > 16 && holes * 4 > count) Compact();
    }

    /// <summary>Calls and removes everyone, also those who join meanwhile.</summary>
    public void Drain(Action<Component> call)
    {
        for (int i = 0; i < count; i++)
        {
            if (items[i] is not { } component) continue;
            Remove(i);
            call(component);
        }

        count = holes = 0;
    }

    private void Compact()
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            if (items[i] is not { } component) continue;
            items[i] = null;
            items[kept] = component;
            setSlot(component, kept++);
        }

        (count, holes) = (kept, 0);
    }
}
