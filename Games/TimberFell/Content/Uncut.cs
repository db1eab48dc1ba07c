namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Belongs on a station: nearer to us than the woodcutter it is whole in the picture, or not there at all.</summary>
internal sealed class Uncut : Component
{
    private const float Nearer = .5f, Low = .4f;

    /// <summary>Seconds that it stays away at least, or it would flicker while he walks along the edge.</summary>
    private const float Stay = .3f;

    private Transform? hero;
    private float until;
    private bool isShown = true;

    /// <summary>What is drawn of it.</summary>
    public required List<MeshRenderer> Look { get; init; }

    public required ContactShade Shade { get; init; }

    /// <summary>What is written over it.</summary>
    public required SceneObject Words { get; init; }

    /// <summary>From its middle to its corners before us.</summary>
    public required Vector3 Corner { get; init; }

    protected override void OnStarted() => hero = Scenes.FindTagged("Player")?.Transform;

    protected override void OnLateUpdate()
    {
        if (hero != null && hero.Position.Z - Transform.Position.Z > Nearer && !(IsSeen(-1) && IsSeen(1))) until = Clock.Time + Stay;
        if (isShown == Clock.Time >= until) return;
        isShown = Shade.Enabled = !isShown;
        Words.SetActive(isShown);
        foreach (var part in Look) part.Enabled = isShown;      // its opacity belongs to whoever looks for what hides him
    }

    private bool IsSeen(int side) => WayOut.IsSeen(Transform.Position + new Vector3(side * Corner.X, Low, Corner.Z));
}
