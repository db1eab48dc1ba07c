/*
 * Fades whatever blocks the line from the eater to the camera and brings it back afterwards.
 * FindHiding rebuilds the set of blockers each frame, and OnLateUpdate then eases each faded look
 * towards its goal. faded outlives that set, so a look that no longer blocks still finds its way
 * back to full opacity.
 */
namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>Whatever stands between the camera and the eater, or around him, shines through: he never loses himself behind a pig.</summary>
public sealed class SeesThrough : Component
{
    private const float Clear = .3f, PerSecond = 9, Whole = .99f, Middle = .5f, Slack = .25f;

    private readonly List<Eatable> all = [];
    private readonly List<MeshRenderer> faded = [];
    private readonly HashSet<MeshRenderer> hiding = [];

    public required MunchSwellCharacter Eater { get; init; }

    protected override void OnLateUpdate()
    {
        FindHiding();
        float share = Clock.Share(PerSecond);
        // Backwards, so that removing an entry skips none.
        for (int i = faded.Count - 1; i >= 0; i--)
        {
            var look = faded[i];
            bool isHiding = hiding.Contains(look);
            look.Opacity = float.Lerp(look.Opacity, isHiding ? Clear : 1, share);
            // Easing only creeps up on 1, so from .99 on it is set to 1 and forgotten.
            if (isHiding || look.Opacity < Whole) continue;
            look.Opacity = 1;
            faded.RemoveAt(i);
        }
    }

    private void FindHiding()
    {
        hiding.Clear();
        if (all.Count == 0) all.AddRange(Scenes.FindAll<Eatable>());
        float size = Eater._head.LocalScale.X;
        Vector3 from = Transform.Position + new Vector3(0, size * Middle, 0), way = Stage.Current.Camera.Position - from;
        for (int i = all.Count - 1; i >= 0; i--)
        {
            var thing = all[i];
            if (thing == null || !thing.IsAlive)
            {
                // The last entry fills the hole, which is cheap and harmless: going backwards, it
                // has been checked already.
                all[i] = all[^1];
                all.RemoveAt(all.Count - 1);
                continue;
            }

            // Small things hide nobody, and what can be eaten is gone in a moment.
            var look = thing._renderer;
            if (thing.GrowthValue <= Eater.EatCapacity || look == null || !Meets(look.Bounds, size * Slack, from, way)) continue;
            hiding.Add(look);
            if (!faded.Contains(look)) faded.Add(look);
        }
    }

    /// <summary>
    /// Cuts the line with the box grown by slack, as fractions of way: 0 is the eater, 1 the
    /// camera. It meets if the latest entry comes before the earliest exit. From -.2 to .3 the box
    /// surrounds him and counts; from 1.1 to 1.4 it lies behind the camera and doesn't.
    /// </summary>
    private static bool Meets(in Bounds box, float slack, Vector3 from, Vector3 way)
    {
        var room = new Vector3(slack);
        Vector3 a = (box.Min - room - from) / way, b = (box.Max + room - from) / way, near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        return MathF.Max(0, MathF.Max(near.X, MathF.Max(near.Y, near.Z))) < MathF.Min(1, MathF.Min(far.X, MathF.Min(far.Y, far.Z)));
    }
}
