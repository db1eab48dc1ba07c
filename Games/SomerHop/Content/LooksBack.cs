namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Whoever has come to the other shore is seen from there: behind him lies what he has crossed. The horizon and the light turn along, or he would
/// stand before an empty sea with the sun in his back.
/// </summary>
internal sealed class LooksBack : Component
{
    private const float Round = -139;

    /// <summary>Whoever lands farther along the shore has no room for a picnic before him.</summary>
    private const float Meadow = .4f;

    private bool hasTurned, isRound;

    public required SomerHopPlayer Rules { get; init; }
    public required VirtualCamera Shot { get; init; }
    public required Transform Horizon { get; init; }
    public required Mood Air { get; init; }
    public required IReadOnlyList<SceneObject> Seats { get; init; }

    /// <summary>From there one would see no more of it than a wheel and half a flag.</summary>
    public required SceneObject Shop { get; init; }

    /// <summary>
    /// Who stands around the winner, as soon as a picture was taken from the other side: they frame him, and don't leap about as he does.
    /// </summary>
    public IEnumerable<SceneObject> Company =>
        isRound ? Scenes.FindAll<Welcoming>().Where(static friend => !friend.IsBefore).Select(static friend => friend.Object) : [];

    protected override void OnLateUpdate()
    {
        if (isRound || !Rules._levelCompleteUI.Object.IsActive) return;
        isRound = hasTurned;
        if (hasTurned) return;
        hasTurned = true;
        Shot.FollowOffset = Vector3.Transform(Shot.FollowOffset, Angles3.ToRotation(0, Round, 0));
        Shot.Transform.Position = Shot.Follow!.Position + Shot.FollowOffset;
        Shot.Transform.Angles += new Vector3(0, Round, 0);
        Horizon.Angles = new(0, Round, 0);
        Air.SunHeading = HopScene.Heading + Round;
        Shop.SetActive(false);
        bool hasMeadow = Rules._player.Position.X - Shop.Transform.Position.X < Meadow;
        foreach (var friend in Scenes.FindAll<Welcoming>())
        {
            friend.Join(Rules._player, HopScene.Heading + Round);
            if (friend.IsBefore) friend.Object.SetActive(hasMeadow);
        }

        foreach (var seat in Seats) Raise(seat);
    }

    /// <summary>What has gone down in the lava comes up once more, burning.</summary>
    private static void Raise(SceneObject seat)
    {
        if (!seat.TryGet<SomerHopSink>(out var sink)) return;
        sink.Remove();
        seat.Transform.Position = seat.Transform.Position with { Y = seat.Require<Seat>().Stop.Height };
    }
}
