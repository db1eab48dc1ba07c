/*
 * Pairs the water colours of a level with an action that relights its scene, and offers five
 * ready-made combinations. Build first leaves a halo colour in the world's Today object, where the
 * static Halo finds it, then returns the scene object that does the rest. On it, Hour runs the
 * Light action once the object has started. A rainy weather also gets an emitter that OverSea
 * moves along with the camera.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The hour and the weather of a level: the light over it, and the colours of its water.</summary>
/// <param name="Light">Changes the air of a clear noon.</param>
public sealed record Weather(Rgba Shallow, Rgba Middle, Rgba Deep, Action<Mood> Light)
{
    /// <summary>
    /// The height of the rain's source, and how far along z it lies past the point looked at.
    /// </summary>
    private const float Clouds = 5, Beyond = 15;

    private static readonly MeshRecipe Drop = new("Raindrop", 40, static () =>
        Kit.Lathe([(0, 0, 0), (.035f, .2f, 0), (0, 1, 0)], 5, null, 1).Paint(Palette.White));

    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Drop, Size = .55f, SizeSpread = .4f, Speed = .2f, Spread = 90, Gravity = 30, Life = 1, Radius = 14, Rate = 170, Spin = 0, Glow = .6f,
    };

    /// <summary>Of the water around whatever floats in the present level.</summary>
    public static Rgba Halo => World.Current.Get<Today>().Halo;

    public bool Rains { get; init; }

    /// <summary>
    /// Each action sets only what it changes: Noon leaves the mood as it is, Storm keeps its sun
    /// height and Night its fog. A light is a tint times a strength, so the morning sun comes to
    /// about (.76, .65, .53).
    /// </summary>
    public static readonly Weather
        Noon = new(0x6FEBE4, 0x3FD0EC, 0x22B4EC, static _ => { }),
        Morning = new(0xBDF5DC, 0x6FDCDD, 0x3FBBDD, static air =>
        {
            (air.Sun, air.SunHeight) = (new Vector3(1.06f, .90f, .74f) * .72f, 34);
            (air.SkyTop, air.SkyHorizon, air.FogFrom, air.FogMost) = (0xFFF1DC, 0xFFE3D2, 30, .75f);
        }),
        Evening = new(0xFFD3A4, 0x9FA6E6, 0x7C8FE0, static air =>
        {
            (air.Sun, air.SunHeight) = (new Vector3(1.24f, .82f, .50f) * .80f, 27);
            air.SkyLight = new Vector3(1.00f, .88f, 1.08f) * .58f;
            (air.SkyTop, air.SkyHorizon, air.FogFrom, air.FogMost) = (0xFFCBA0, 0xFFB592, 30, .6f);
        }),
        Storm = new(0x9EF0E0, 0x55C6DC, 0x36A6D8, static air =>
        {
            (air.Sun, air.SkyLight) = (new Vector3(.98f, .94f, .90f) * .60f, new Vector3(.95f, .98f, 1.08f) * .62f);
            (air.SkyTop, air.SkyHorizon, air.FogFrom, air.FogMost) = (0xA9D2EA, 0x9CCBE6, 30, .45f);
        }) { Rains = true },
        Night = new(0x5E8FE0, 0x3560BE, 0x26469E, static air =>
        {
            (air.Sun, air.SunHeight) = (new Vector3(.80f, .90f, 1.16f) * .62f, 42);
            (air.SkyLight, air.GroundLight) = (new Vector3(.80f, .88f, 1.22f) * .56f, new Vector3(.90f, .90f, 1.12f) * .52f);
            (air.SkyTop, air.SkyHorizon) = (0x3D5CC0, 0x3555B4);
        });

    /// <summary>Belongs into a level, before all that floats in it.</summary>
    public SceneObject Build()
    {
        // Set while building, not on start, so that whatever is built next already reads this
        // level's colour.
        World.Current.Get<Today>().Halo = Rgba.Lerp(Middle, Shallow, .5f);
        var sky = new SceneObject("Weather") { new Hour { Weather = this } };
        if (Rains) sky.Add(new SceneObject("Rain") { new Particles { Style = Drops, IsEmitting = true }, new OverSea() });
        return sky;
    }

    private sealed class Today
    {
        /// <summary>
        /// White until a weather has been built in this world.
        /// </summary>
        public Rgba Halo { get; set; } = Rgba.White;
    }

    private sealed class Hour : Component
    {
        public required Weather Weather { get; init; }

        /// <summary>
        /// The mood is changed only here, so building a weather alone does not alter the light.
        /// </summary>
        protected override void OnStarted() => Weather.Light(Stage.Current.Mood);
    }

    /// <summary>Falls wherever one looks, but not before the faces of those in the middle of the picture.</summary>
    private sealed class OverSea : Component
    {
        protected override void OnUpdate()
        {
            var camera = Stage.Current.Camera;
            var look = new Ray(camera.Position, camera.Forward);
            // Without a point where the line of sight meets the water, the rain stays where it
            // was. A hit at (2, 0, 3) puts it at (2, 5, 18).
            if (look.ToHeight(0) is { } distance) Transform.Position = (look.At(distance) + Vector3.UnitZ * Beyond) with { Y = Clouds };
        }
    }
}
