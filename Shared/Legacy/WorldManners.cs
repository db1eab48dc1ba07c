namespace Quandrel.Shared.Legacy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Remembers what a scene can change for all others, and puts it back: speed of time, gravity, the bent horizon.</summary>
public sealed class WorldManners
{
    private readonly WorldClock.ScaleRequest[] paces = [.. World.Current.Clock.ScaleRequests];
    private readonly CurvedWorld curve = CurvedWorld.Current;
    private readonly Vector3 gravity = Physics.Gravity;

    public void Restore()
    {
        var requests = World.Current.Clock.ScaleRequests;
        for (int i = requests.Count - 1; i >= 0; i--)
            if (!paces.Contains(requests[i])) requests[i].Dispose();
        CurvedWorld.Current = curve;
        Physics.Gravity = gravity;
    }
}
