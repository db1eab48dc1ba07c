namespace Quandrel.Sliding;

using Quandrel.Legacy;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Nobody likes to race alone. Rivals ahead of the player let him come up to a few lengths, one after the other, and he passes whoever he is
/// faster than; the current carries those he has left behind back up to his side, and as long as nobody is ahead of him some of them past it.
/// On the last stretch it does no more, and whoever is ahead has no strength left: there the race is decided.
/// </summary>
public sealed class KeepsCompany : Component
{
    /// <summary>Units down the flume within which they wait for each other, and come up again.</summary>
    private const float Sight = 130, Left = 130, Near = 16;

    /// <summary>The next one ahead is so far away, and each other one so much farther.</summary>
    private const float Next = 3.1f, Apart = 3.4f;

    /// <summary>Whoever comes up stops so far behind, and the others wait in line out of the picture.</summary>
    private const float AtHisSide = .5f, InLine = 9;

    /// <summary>So many race ahead of him until the last stretch.</summary>
    private const int Leaders = 2;
    private const float LastStretch = 80, Tired = -1.5f;

    private const float Waits = 8.5f, Fights = 1.2f, Hurries = 17, Firm = 1.6f, PerSecond = 4;

    private float? own;
    private ShortCut? shortCut;
    private KeepsCompany[] all = [];

    public required SplineFollower Follower { get; init; }

    protected override void OnStarted() => all = [.. Scenes.FindAll<KeepsCompany>()];

    protected override void OnUpdate()
    {
        if (!Follower.IsFollowing || !SlidePlayerController.Exists(out var rider)) return;
        float pace = own ??= Follower.FollowSpeed;
        if (rider.active)
        {
            if (shortCut == null) shortCut = rider.Object.Require<ShortCut>();
            double place = rider.flying ? shortCut.Leg / Flume.Way.Length : rider.follower.Percent;
            float ahead = (float)(Follower.Percent - place) * Flume.Way.Length;
            bool isDecided = place * Flume.Way.Length > Flume.Way.Length - LastStretch;
            if (ahead is > 0 and < Sight)
                pace = MathF.Min(pace, rider.speed + (isDecided ? Tired : Fights)
                    - Math.Clamp((ahead - Next - Apart * Between(place)) * Firm, 0, Waits + Fights));
            else if (ahead is <= 0 and > -Left)
            {
                int rank = Between(place), leads = Ahead(place) + rank;
                float goal = !isDecided && leads < Leaders ? Next + Apart * leads : -AtHisSide - InLine * rank;
                pace = rider.speed + Math.Clamp((goal - ahead) * Firm, -Waits, Hurries);
            }
        }

        Follower.FollowSpeed = Follower.FollowSpeed.Nearing(pace, PerSecond);
    }

    private int Ahead(double place)
    {
        int count = 0;
        foreach (var other in all)
            if (other.Follower.IsFollowing && other.Follower.Percent > place && (other.Follower.Percent - place) * Flume.Way.Length < Near) count++;
        return count;
    }

    /// <summary>How many others ride between him and that place.</summary>
    private int Between(double place)
    {
        int count = 0;
        foreach (var other in all)
            if (other != this && other.Follower.IsFollowing && (other.Follower.Percent > place) == (Follower.Percent > place)
                && Math.Abs(other.Follower.Percent - place) < Math.Abs(Follower.Percent - place)) count++;
        return count;
    }
}
