namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Knows all walking grounds and agents, and sees to it that not all of them look for their way in the same frame.</summary>
internal sealed class WalkSystem
{
    private const int SearchesPerFrame = 4;

    private readonly WalkSearch search = new();
    private long frame = -1;
    private int searches, refused, refusedBefore;

    public List<WalkGround> Grounds { get; } = [];
    public List<WalkAgent> Agents { get; } = [];

    public WalkGround? FindGround(Vector3 point)
    {
        foreach (var ground in Grounds)
            if (ground.Contains(point)) return ground;
        return null;
    }

    /// <summary>
    /// The way to a place, or to the nearest one that can be reached. False when others were first in this frame; a way that lies open
    /// costs nothing and is always told.
    /// </summary>
    public bool TryFindWay(WalkAgent agent, WalkGround ground, Vector3 from, Vector3 to, List<Vector3> way)
    {
        var grid = ground.Grid;
        if (frame != Clock.FrameCount) (frame, searches, refused, refusedBefore) = (Clock.FrameCount, 0, 0, refused);
        bool isAside = grid.AreaOf(grid.CellAt(from)) == 0;
        var start = from;
        if (isAside)
        {
            int cell = grid.FindNearest(from, float.MaxValue);
            if (cell < 0) return Straight();
            start = grid.PointOf(cell);
        }

        int area = grid.AreaOf(grid.CellAt(start));
        if (grid.AreaOf(grid.CellAt(to)) != area) to = grid.PointOf(grid.FindNearest(to, float.MaxValue, area, start));
        if (!grid.IsFree(start, to) && !MaySearch(agent)) return false;
        search.Find(grid, start, to, way);
        if (isAside) way.Insert(0, start);
        return true;

        // Whoever follows somebody asks in every frame: he lets those go first who had to wait.
        bool MaySearch(WalkAgent agent)
        {
            if (searches >= SearchesPerFrame || frame - agent.SearchedIn <= refusedBefore / SearchesPerFrame)
            {
                refused++;
                return false;
            }

            searches++;
            agent.SearchedIn = frame;
            return true;
        }

        bool Straight()
        {
            way.Clear();
            way.Add(to);
            return true;
        }
    }
}
