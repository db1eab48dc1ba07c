namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.WoodLogs;

/// <summary>
/// Tells plants whether logs lie where they grow: those are to be taken, and nothing is to hide them. Hundreds may lie about, so in each frame
/// only one plant of so many is looked at.
/// </summary>
internal sealed class LyingWood(int plants)
{
    private const int Turns = 16;

    private readonly bool[] covered = new bool[plants];
    private readonly WoodLogsEngine? logs = Scenes.Find<WoodLogsEngine>();
    private int turn;

    /// <summary>Once a frame.</summary>
    public void Update() => turn = (turn + 1) % Turns;

    /// <param name="plant">Its number.</param>
    public bool LiesAt(int plant, Vector3 place, float near)
    {
        if (plant % Turns == turn) covered[plant] = logs != null && IsAmong(logs.Object.Children, place, near);
        return covered[plant];
    }

    public static bool IsAmong(IReadOnlyList<SceneObject> things, Vector3 place, float near)
    {
        for (int i = 0; i < things.Count; i++)
            if (((things[i].Transform.Position - place) with { Y = 0 }).LengthSquared() < near * near) return true;
        return false;
    }
}
