namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Goes only part of the way to the side with whom it follows: so one sees where on the track he is, and
/// both gates whole. It is nearer to somebody alone than to a whole row.</summary>
internal sealed class AsideCamera : Component
{
    public required VirtualCamera Shot { get; init; }

    private const float Nearest = .6f, PerSecond = 2;

    /// <summary>1 goes all the way: the nearer it is, the sooner he would leave the picture.</summary>
    private const float ShareAlone = .93f, ShareInRow = .93f;

    private const int WholeRow = 6;

    private CharacterEngine? row;
    private Vector3 offset;
    private float distance = Nearest;

    protected override void OnCreated() => offset = Shot.FollowOffset;

    protected override void OnStarted() => row = Scenes.Find<CharacterEngine>();

    protected override void OnLateUpdate()
    {
        if (Shot.Follow is not { } followed || followed.Object == null) return;
        int runners = row == null ? 1 : row.Runners.Count;
        distance = distance.Nearing(float.Lerp(Nearest, 1, MathF.Min((runners - 1f) / (WholeRow - 1), 1)), PerSecond);
        float share = float.Lerp(ShareAlone, ShareInRow, (distance - Nearest) / (1 - Nearest));
        Shot.FollowOffset = offset * distance - new Vector3(followed.Position.X * (1 - share), 0, 0);
    }
}
