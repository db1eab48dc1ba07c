/*
 * Builds the table on which the boss fight takes place: floor, light, rays, sweets, leftovers, and
 * an empty seat that the boss room gets as the boss's parent. The attack clip finds its targets on
 * this object: it moves the seat by name and, at the landing, calls the boss room, the buffet and
 * the impulse source. On start the arena is scaled once to the eater's size, by the same formula
 * that the fight camera uses, so the two have to stay in step.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>A long table with the boss at its far end. He is fed, not hurt.</summary>
internal static class Arena
{
    /// <summary>Where the boss sits, seen from the eater.</summary>
    private static readonly Vector3 BossAt = new(2.5f, -.25f, 9.2f);

    private static readonly MeshRecipe Cloth = Floors.Checked("Arena Cloth", 13, 15, 1.1f, 0xFFD9DC, 0xF7A8B2, 0xEE7E90);

    public static Template<BossRoom> Template { get; } = new(static () =>
    {
        // The leap clip moves this object by the name "Seat". Its keys are offsets from zero, so
        // the boss's place belongs to the parent, "Far End".
        var seat = new SceneObject("Seat");
        var moves = FightClips.Arena();
        var rays = WorldPanel.With("Rays", new RaysFace { Count = 15, Near = new(255, 244, 205, 150) }, new(3400, 3400),
            BossAt + new Vector3(0, 4, 8));
        rays.Require<WorldPanel>().SortOrder = -5;
        return new SceneObject("Arena")
        {
            new BossRoom
            {
                TrailTemplate = MunchEffects.Tail, HitEffect = MunchEffects.Splash, BossParent = seat.Transform, _animator = moves,
            },
            moves, new Buffet(), new ImpulseSource { Strength = new(0, -.55f, .1f), Seconds = .6f }, new Fitting(),
            new Mood
            {
                SunHeading = 0, SunAside = 48, SunHeight = 48, Clouding = 0, SkyTop = 0xFF9E7A, SkyHorizon = 0xFFD9A0, SkyBottom = 0xFFEFD9,
                Horizon = .5f, FogFrom = 60, FogTo = 130,
            },
            new SceneObject("Floor", layer: Layers.Ground)
            {
                new BoxCollider { Size = new(60, 1, 60), Centre = new(0, -.5f, 0) }, new SceneObject("Cloth", new Vector3(0, 0, 1)) { Cloth.Drawn() }
            },
            new SceneObject("Far End", BossAt) { seat }, rays, Leftovers(),
        };
    });

    private static IEnumerable<SceneObject> Leftovers()
    {
        yield return Stand(Crockery.Teapot, -4.6f, 7.4f, -20, 1.1f, 1.5f);
        yield return Stand(Crockery.MilkCarton, 5.9f, 6.6f, 24, 1.05f, 1.4f);
        yield return Stand(Crockery.JamJar, 4.9f, 1.2f, 0, .95f, .95f);
        yield return Stand(Sweets.SweetJar, -5.2f, 2.4f, 0, 1, .9f);
        // A spiral around z = 2: each crumb turns by the same angle and lies .12 farther out, from
        // 1.5 for the first to 7.38 for the last. Sizes repeat in fours: .8, 1.1, 1.4, 1.7.
        for (int i = 0; i < 50; i++)
        {
            var (x, z) = MathF.SinCos(i * Kit.Golden);
            float far = 1.5f + i * .12f;
            yield return new SceneObject("Crumb", new Vector3(x * far, 0, z * far + 2), new(0, i * 40, 0),
                .8f + i % 4 * .3f) { Breakfast.Crumb.Airy() };
        }
    }

    private static SceneObject Stand(MeshRecipe look, float x, float z, float turn, float size, float shade) =>
        new(look.Name, new Vector3(x, 0, z), new(0, turn, 0), size) { look.Drawn(), new ContactShade { Radius = shade } };

    /// <summary>As large as the eater needs it; he looks at whom he feeds.</summary>
    private sealed class Fitting : Component
    {
        /// <summary>
        /// The glance is told of the boss even if no eater is found; the arena then keeps its size.
        /// An eater of 2.3 gives a factor of 1, one of 4.6 about 1.57.
        /// </summary>
        protected override void OnStarted()
        {
            var glance = Scenes.Find<GlancingBack>();
            if (glance != null) glance.IsBeforeBoss = true;
            var eater = Scenes.Find<MunchSwellPlayerVisual>();
            if (eater == null) return;
            float size = FightView.ArenaFor(eater.Transform.LocalScale.X);
            Transform.LocalScale = new(size);
            Object.Require<Mood>().Scale = size;
        }
    }
}
