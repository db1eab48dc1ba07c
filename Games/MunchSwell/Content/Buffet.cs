/*
 * Lays out three groups of sweets: one between the eater and the boss, one in front and beside
 * them that stays, and one hidden group that shows how things lie after the jump. The leap clip
 * calls for the crumbling at the moment the boss lands. No sweet really travels: the first group
 * is switched off and the hidden one on, under the cover of a crash effect. All places are in the
 * arena's own space, so they grow with it.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Sweets on the cloth around the eater and his boss. Those between them fly aside when that one jumps on the table.</summary>
internal sealed class Buffet : Component
{
    private static readonly Vector3 Middle = new(1.4f, .4f, 2);

    /// <summary>Crumbs fly away from us, not into the eater's face.</summary>
    private static readonly Quaternion AwayFromUs = Angles3.ToRotation(40, 0, 0);

    /// <summary>
    /// Made with the component, so every arena has its own. They join the scene only when it is
    /// created.
    /// </summary>
    private readonly SceneObject sweets = Build(), strewn = Strew();

    public void Crumble()
    {
        // The effect is not a child of the arena, so it is given the world place and the arena's
        // scale by hand.
        MunchEffects.Crash.Create(Transform.ToWorld(Middle), AwayFromUs).Transform.LocalScale = Transform.Scale;
        sweets.SetActive(false);
        strewn.SetActive(true);
    }

    protected override void OnCreated()
    {
        Object.Add(sweets);
        Object.Add(strewn);
        Object.Add(BuildFront());
    }

    /// <summary>At our edge of the table and on both sides of the eater: nobody jumps on these.</summary>
    private static SceneObject BuildFront()
    {
        var front = new SceneObject("Front")
        {
            Laid(Breakfast.Donut, 2.5f, -2.3f, 1.5f, 0, Palette.Pink), Laid(Breakfast.Donut, 3.5f, -1.5f, 1.5f, 0, Palette.MintLight),
            Laid(Breakfast.Cupcake, 1.2f, -2.7f, 1.6f), Laid(Breakfast.Strawberry, -.4f, -2.5f, 1.9f),
            Laid(Breakfast.Strawberry, .3f, -2.9f, 1.9f),
            Laid(Breakfast.Macaron, -1.5f, -2.2f, 1.7f, 0, Palette.Violet), Laid(Breakfast.Macaron, -2.1f, -1.7f, 1.7f, 0, Palette.Yellow),
        };
        Rgba[] colours = [Palette.Pink, Palette.Yellow, Palette.Mint, Palette.Violet];
        // Two rows of four, where the whole division i / 4 picks the row and the colour goes by
        // column. Number 5 lies at 2.72, 1.37 and is yellow.
        for (int i = 0; i < 8; i++) front.Add(Laid(Breakfast.Macaron, 2.1f + i % 4 * .62f, .75f + i / 4 * .62f, 1.25f, 0, colours[i % 4]));
        for (int i = 0; i < 6; i++) front.Add(Laid(Breakfast.Strawberry, -2.7f + i % 3 * .6f, 3.9f + i / 3 * .62f, 1.5f));
        return front;
    }

    /// <summary>Where they have come to lie, beside both of them.</summary>
    private static SceneObject Strew() => new("Strewn", active: false)
    {
        Laid(Breakfast.Cookie, 1.2f, -.3f, 1.4f), Laid(Breakfast.Cookie, 1.95f, -.15f, 1.4f), Laid(Breakfast.Cookie, 2.75f, -.35f, 1.4f),
        Laid(Breakfast.Cookie, 3.7f, 3, 1.3f), Laid(Breakfast.Cookie, -1.9f, 1.9f, 1.4f),
        Laid(Breakfast.Macaron, -1.85f, .7f, 1.5f, 0, Palette.Mint), Laid(Breakfast.Donut, -1.7f, 6.9f, 1.25f, 0, Palette.Yellow),
        Laid(Breakfast.Cupcake, -1.3f, 8.4f, 1.5f),
    };

    /// <summary>
    /// The turn comes from x, so equal sweets look different without chance: 1.2 gives 108 degrees.
    /// Moving one sideways also turns it.
    /// </summary>
    private static SceneObject Laid(MeshRecipe look, float x, float z, float size, float up = 0, Rgba? tint = null) =>
        new(look.Name, new Vector3(x, up, z), new(0, x * 90, 0), size) { look.Drawn(tint) };

    private static SceneObject Build()
    {
        var buffet = new SceneObject("Buffet");
        Lay(Crockery.LargePlate, 3.1f, 3.3f, .72f);
        // Six cookies in a ring, 60 degrees apart, and the seventh in its middle, where far is 0.
        // They are raised by .1 to lie on the plate.
        for (int i = 0; i < 7; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 6);
            float far = i == 6 ? 0 : .66f;
            Lay(Breakfast.Cookie, 3.1f + x * far, 3.3f + z * far, 1.15f, .1f);
        }

        Lay(Breakfast.Donut, -1.1f, 5.9f, 1.25f, 0, Palette.Pink);
        Lay(Breakfast.Donut, -2.3f, 6.1f, 1.25f, 0, Palette.Yellow);
        return buffet;

        void Lay(MeshRecipe look, float x, float z, float size, float up = 0, Rgba? tint = null) =>
            buffet.Add(Laid(look, x, z, size, up, tint));
    }
}
