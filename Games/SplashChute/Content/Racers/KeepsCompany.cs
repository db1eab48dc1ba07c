namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;

/// <summary>
/// Nobody likes to race alone. The current carries whoever the player has left behind back up to him, and a few of them past him; whoever is far
/// ahead is held up a little. On the last stretch it does no more, and the race is decided there.
/// </summary>
internal sealed class KeepsCompany : Component
{
    private const int Leaders = 2;
    private const float OnHisHeels = 14;

    /// <summary>The last few have seen what happens to others, and stay out of his reach.</summary>
    private const int Wary = 5;
    private const float OutOfReach = 2.6f, Guard = 4, Berth = 3, Dodges = 17;
    /// <summary>All go past whoever is slower than that.</summary>
    private const float Brisk = 26.5f;

    private const float Next = 3.4f, Apart = 4.6f, AtHisSide = .4f, InLine = 8, Sight = 130, Near = 22, LastStretch = 160;
    private const float Firm = 1.4f, Hurries = 34, HeldUp = 9, Soft = 5;

    public required Slider Racer { get; init; }

    private readonly List<Slider> others = [];
    private Slider? player;
    private float push;

    protected override void OnStarted()
    {
        foreach (var other in Scenes.FindAll<Slider>())
            if (other.IsPlayer) player = other;
            else if (other != Racer) others.Add(other);
    }

    protected override void OnUpdate()
    {
        bool isRace = Racer.IsSliding && !Racer.IsKnockedOut && player != null && (player.IsSliding || player.IsFlying);
        push = push.Nearing(isRace ? Push(player!) : 0, Soft);
        if (Racer.IsSliding && MathF.Abs(push) > .1f) Racer._follower.Move(push * Clock.Delta);
    }

    private float Push(Slider him)
    {
        if (Racer._follower.Spline is not { } way) return 0;
        double place = him.GetCachedFollowerPercent(), own = Racer.GetCachedFollowerPercent();
        bool dawdles = him.IsSliding && him.Speed < Brisk;
        float ahead = (float)(own - place) * way.Length;
        bool isDecided = place * way.Length > way.Length - LastStretch && !dawdles;
        if (MathF.Abs(ahead) > Sight) return 0;
        int between = 0, leaders = 0, left = 1;
        foreach (var other in others)
        {
            if (other.IsKnockedOut) continue;
            left++;
            if (!other.IsSliding) continue;
            double there = other.GetCachedFollowerPercent();
            if (there > place && (there - place) * way.Length < Near) leaders++;
            if (there > place == own > place && Math.Abs(there - place) < Math.Abs(own - place)) between++;
        }

        bool isWary = left <= Wary, isFree = MathF.Abs(Racer._character.LocalPosition.X - him._character.LocalPosition.X) > Berth;
        if (isWary && !isFree && him.IsSliding && MathF.Abs(ahead) < Guard) return ahead > 0 ? Dodges : -Dodges;
        if (isDecided && ahead > -OnHisHeels) return 0;
        bool comesPast = !isDecided && (isWary || dawdles || leaders + between < Leaders);
        float next = isWary ? Next + OutOfReach : Next;
        float behind = -(isDecided ? OnHisHeels : AtHisSide) - InLine * between;
        float goal = ahead > 0 ? next + Apart * between : comesPast ? next + Apart * (leaders + between) : behind;
        float pace = ahead > 0 || him.IsFlying ? 0 : him.Speed - Racer.Speed;
        bool waits = ahead > 0 && (him.IsFlying || him.Speed > Racer.Speed);       // nobody waits for a sluggard
        return Math.Clamp(pace + (goal - ahead) * Firm, waits ? -HeldUp : 0, Hurries);
    }
}
