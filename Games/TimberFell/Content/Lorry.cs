namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The pick-up that the woodcutter comes and goes in, with what he has felled on its bed.</summary>
internal static class Lorry
{
    public const float Size = .88f;

    /// <summary>Where he stands, behind the cab, and his fox on the logs.</summary>
    public static readonly Vector3 BehindCab = new(0, Bed, -.06f), OnLogs = new(0, Bed + 2 * Radius + (Rows - 1) * Rise, -.94f);

    private const float Bed = .62f, LogSize = 1.75f, Radius = .2f, Apart = .4f, Rise = .34f, Hindmost = -1.34f;
    private const int Rows = 3;

    /// <summary>A pile of logs across the bed: from its sides one sees their rings.</summary>
    public static SceneObject Load()
    {
        var load = new SceneObject("Logs");
        for (int row = 0; row < Rows; row++)
            for (int i = 0; i < Rows - row; i++)
            {
                var (bark, marks) = (i + row) % 2 == 0 ? TreeKind.Pine.Wood : TreeKind.Birch.Wood;
                load.Add(new SceneObject("Log", new Vector3(0, Bed + Radius + row * Rise, Hindmost + (i + row / 2f) * Apart), default, LogSize)
                {
                    Timber.Billet.Drawn(bark, marks),
                });
            }

        return load;
    }
}
