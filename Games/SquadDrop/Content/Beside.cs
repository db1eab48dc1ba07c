namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Fighters are seen a little beside the place where they stand, so shots leave the hands of those whom one sees, and burst at them. What comes to
/// pass stays where it was; only what is drawn moves.
/// </summary>
internal sealed class Beside : Component
{
    /// <summary>How soon a shot has gone over from its archer to its target.</summary>
    private const float Pace = 9;

    private SquadDropEngine? battle;
    private Vector3 aside;

    /// <summary>All that is seen of a shot; none: an effect, which is put into its place once, as a whole.</summary>
    public Transform? Seen { get; init; }

    protected override void OnCreated()
    {
        battle = Scenes.Find<SquadDropEngine>();
        aside = OfTheNearest();
        if (Seen != null) Show(Seen);
        else Transform.Position += aside;
    }

    protected override void OnLateUpdate()
    {
        if (Seen == null) return;
        aside = aside.Nearing(OfTheNearest(), Pace);
        Show(Seen);
    }

    private void Show(Transform seen) => seen.Position = Transform.Position + aside;

    private Vector3 OfTheNearest()
    {
        if (battle == null) return default;
        var (nearest, least) = (default(SquadDropUnit), float.MaxValue);
        foreach (var unit in battle.Units)
        {
            float away = Vector3.DistanceSquared(unit.Transform.Position, Transform.Position);
            if (away < least) (nearest, least) = (unit, away);
        }

        return nearest != null && nearest.Get<TroopFeel>() is { } feel ? feel.Aside : default;
    }
}
