namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Finds for each rival near the player a place in the chute at which, as we see them, no face hides behind another, no two sit in one ring, and
/// nobody is cut by the edge of the picture. Only what is seen moves: the race goes on knowing all at their own places.
/// </summary>
internal sealed class Formation : Component
{
    private const float BetweenLooks = .06f;

    /// <summary>Units down the way: from where on somebody is left behind, how far he then is out of the picture, and how far we look.</summary>
    private const float Overtaken = -1.4f, Gone = -13, Sight = 38;

    /// <summary>Whoever is so near the player may be rammed, and is seen on the side on which that happens.</summary>
    private const float InReach = 2.9f, Abreast = 2, Beside = .6f;

    /// <summary>Seconds: so long before he is here, somebody who catches up is seen where he is.</summary>
    private const float Warning = .5f;

    private const float Farthest = 3.4f, AsideStep = .4f, AheadStep = 2.5f;
    private const int AsideSteps = (int)(2 * Farthest / AsideStep), AheadSteps = 4;

    /// <summary>How bad it is to hide a face, to touch a ring, to be cut, to be shown elsewhere, and to change places.</summary>
    private const float Hiding = 6, Touching = 4, Cutting = 3.5f, Straying = .09f, Moving = .07f;

    /// <summary>
    /// So much of the player's face may be hidden, and so near to us, against him, the lower edge cuts whoever is left behind. Of whoever comes
    /// from there, one of the sides may cut so much.
    /// </summary>
    private const float Lost = .25f, Leaving = .6f, Half = .5f;

    private readonly Vanishing gone = new();
    private readonly List<Silhouette> placed = [];
    private readonly List<(float Distance, RacerFeel Rival)> rivals = [];
    private List<RacerFeel> all = [];
    private Chute? chute;
    private CameraPose eye;
    private float halfWide, next;

    public required Slider Player { get; init; }

    protected override void OnStarted() => all = Scenes.FindAll<RacerFeel>().FindAll(rival => rival.Racer != Player);

    protected override void OnDisabled() => gone.ShowAll();

    protected override void OnLateUpdate()
    {
        gone.Update();
        bool waits = Player.CurrentRaceProgress > 0 && !Player.IsSliding && !Player.IsFlying && !Player.IsFinishing && !Player.HasCrashed;
        if (!Player.IsSliding && !waits || Clock.Time < next) return;
        next = Clock.Time + BetweenLooks;
        chute ??= new(Player._follower.Spline!);
        if (waits)      // who jumped in behind him would be cut by the lower edge
        {
            foreach (var rival in all) rival.Shift = Ahead(rival.Racer) < Overtaken ? new(0, Gone) : default;
            return;
        }

        eye = Stage.Current.Camera;
        halfWide = MathF.Tan(eye.FieldOfView * MathF.PI / 360) * GameView.Width / GameView.Height;
        placed.Clear();
        placed.Add(Silhouette.Of(chute.At(Way(Player), Player._character.LocalPosition.X) with { Place = Player.CharacterWorldPosition }, eye));
        rivals.Clear();
        foreach (var rival in all)
            if (rival.Racer.IsSliding) rivals.Add((MathF.Abs(Ahead(rival.Racer)), rival));
        rivals.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        foreach (var (distance, rival) in rivals) rival.Shift = distance > Sight ? default : Place(rival);
        foreach (var rival in all)
            if (IsInTheWay(rival)) gone.Hide(rival.Racer._character.Object);
    }

    /// <summary>Whether he is so near to us just now, wherever he is going, that he had better not be seen at all.</summary>
    private bool IsInTheWay(RacerFeel rival)
    {
        if (rival.Racer.IsFinishing) return false;
        var seat = chute!.At(Way(rival.Racer), rival.Racer._character.LocalPosition.X) with { Place = rival.Seat.Position };
        Silhouette seen = Silhouette.Of(seat, eye), player = placed[0];
        if (!seen.IsBeforeLens || seen.Distance > player.Distance) return false;
        return seen.Hides(player) > Lost
            || seen.Distance < player.Distance * Leaving && (rival.Shift.Y == Gone || seen.Cut(halfWide) > Half);
    }

    private float Way(Slider racer) => (float)racer.GetCachedFollowerPercent() * chute!.Length;

    private float Ahead(Slider racer) => Way(racer) - Way(Player);

    private Vector2 Place(RacerFeel rival)
    {
        float ahead = Ahead(rival.Racer), way = Way(rival.Racer), own = rival.Racer._character.LocalPosition.X;
        if (ahead + MathF.Max(0, rival.Racer.Speed - Player.Speed) * Warning < Overtaken) return new(0, Gone);
        float apart = own - Player._character.LocalPosition.X;
        bool isInReach = ahead < Abreast && MathF.Abs(apart) < InReach, keepsSide = isInReach && MathF.Abs(apart) > Beside;
        float least = float.MaxValue;
        Vector2 best = default;
        Silhouette chosen = default;
        for (int i = 0; i <= (isInReach ? 0 : AheadSteps); i++)
            for (int k = -1; k <= AsideSteps; k++)
            {
                var shift = new Vector2(k < 0 ? 0 : k * AsideStep - Farthest - own, i * AheadStep);
                if (keepsSide && (apart + shift.X) * apart < 0) continue;       // who steers at him must not steer away from him
                var seen = Silhouette.Of(chute!.At(way + shift.Y, own + shift.X), eye);
                float cost = shift.Length() * Straying + (shift - rival.Shift).Length() * Moving + seen.Cut(halfWide) * Cutting;
                for (int other = 0; other < placed.Count && cost < least; other++)
                    cost += seen.Hides(placed[other]) * Hiding + seen.Touches(placed[other]) * Touching;
                if (cost < least) (least, best, chosen) = (cost, shift, seen);
            }

        placed.Add(chosen);
        return best;
    }
}
