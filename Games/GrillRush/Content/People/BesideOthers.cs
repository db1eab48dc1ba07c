namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Whoever sits or works can't make way for the player: there it is he who is seen a step farther off, so that neither face hides the other. Belongs
/// on what is seen of him.
/// </summary>
internal sealed class BesideOthers : Component
{
    private const float PerSecond = 8, Most = 1.2f;

    /// <summary>So near he is in the same place as somebody, as on the seat of a pet, and steps towards us: beside it may be a table.</summary>
    private const float Same = .35f;

    /// <summary>So far beside somebody, or before him, two heads are seen apart; beyond him it takes so many times as far.</summary>
    private const float Room = 1, Beyond = 1.8f;

    private Vector3 step, off;

    /// <summary>In this frame he is to be seen so much farther off something else.</summary>
    public void KeepOff(Vector3 way) => off += way;

    protected override void OnLateUpdate()
    {
        var place = Transform.Parent!.Position;
        var (right, deep) = GivesView.Picture;
        var away = off;
        off = default;
        foreach (var somebody in Bystander.Everybody)
        {
            if (!somebody.HasSettled) continue;
            var way = place - somebody.Transform.Position;
            float along = Vector3.Dot(way, deep), stretch = along > 0 ? Beyond : 1;
            var seen = new Vector2(Vector3.Dot(way, right), along / stretch);
            float apart = seen.Length();
            if (apart >= Room) continue;
            var push = (apart < Same ? -Vector2.UnitY : seen / apart) * (Room - apart);
            away += right * push.X + deep * (push.Y * stretch);
        }

        step = step.Nearing(away * (Most / MathF.Max(away.Length(), Most)), PerSecond);
        Transform.Position = place + step;
    }
}
