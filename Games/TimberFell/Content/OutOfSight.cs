namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Shows the way only as long as the place is not in the picture, never to somebody who fells a tree, and not across those who keep him company.
/// </summary>
internal sealed class OutOfSight : Component
{
    private const float PerSecond = 12, Beside = .08f, Below = .1f, Above = .8f;

    /// <summary>From somebody's feet to what covers him, as it is drawn over everything: to a side, nearer to us, and beyond him.</summary>
    private const float Covers = .85f, Nearer = .6f, Beyond = 2;

    private readonly List<Transform> company = [];
    private readonly List<WaypointGuideTarget> targets = [];
    private Facing? woodcutter;
    private float size, shown = 1;

    protected override void OnStarted()
    {
        size = Transform.LocalScale.X;
        woodcutter = Scenes.Find<Facing>();
        if (Scenes.Find<Mate>() is { } mate) company.Add(mate.Transform);
        if (Scenes.Find<Companion>() is { } fox) company.Add(fox.Transform);
        targets.AddRange(Scenes.FindAll<WaypointGuideTarget>());
    }

    protected override void OnUpdate()
    {
        shown = shown.Nearing(woodcutter != null && woodcutter.IsChopping || targets.Exists(IsSeen) || IsOnSomebody() ? 0 : 1, PerSecond);
        Transform.LocalScale = new(shown * size);
    }

    private bool IsOnSomebody()
    {
        foreach (var somebody in company)
        {
            var way = Transform.Position - somebody.Position;
            if (somebody.LocalScale.X > 0 && MathF.Abs(way.X) < Covers && way.Z is > -Nearer and < Beyond) return true;
        }

        return false;
    }

    public static bool IsSeen(WaypointGuideTarget target)
    {
        var camera = OutputCamera.Main;
        if (camera == null || target == null || !target.Object.IsActive || !target.IsActive.CurrentValue) return false;
        var place = WaypointGuideCompassUITarget.Seen(camera, target.Position);
        float x = (place.X + GameView.Beside) / (GameView.Width + 2 * GameView.Beside), y = place.Y / GameView.Height;
        return x is > Beside and < 1 - Beside && y is > Below and < Above;
    }
}
