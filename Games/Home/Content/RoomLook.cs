namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The walls of a room: panels below a white rail, paint above, windows, and what hangs there. All rooms share the meshes.</summary>
internal sealed record RoomLook(Rgba Panels, Rgba Paint, Func<SceneObject> Hangings)
{
    private const float High = 2.1f, Rail = .72f, Thick = .24f;
    private const int Length = Plot.Width / 2;

    private static readonly MeshRecipe
        Windowed = Wall("Home Wall", Length, -2.4f, 2.4f), Plain = Wall("Home Side Wall", Length + Thick, 0);

    /// <summary>In the middle of the floor, in the colours of the walls: an empty room looks lived in, too.</summary>
    public MeshRenderer Carpet
    {
        get
        {
            var carpet = SectionParts.Airy(Carpets.Round, Panels);
            carpet.SecondColour = Paint;
            return carpet;
        }
    }

    /// <summary>Along x, seen from -z; its inner face lies in z = 0. A side wall closes the corner behind it.</summary>
    public SceneObject Wall(string name, Vector3 position, bool isSide = false, float heading = 0) => new(name, position, new(0, heading, 0))
    {
        new SceneObject("Upright", position: new(isSide ? -Thick / 2 : 0, 0, Thick / 2)) { (isSide ? Plain : Windowed).Drawn(Panels, Paint) },
        new SceneObject("Face", layer: Layers.Walls)
        {
            new BoxCollider { Size = new(Length, High, Thick), Centre = new(0, High / 2, Thick / 2), Meets = 0 },
        },
    };

    /// <param name="windows">The middle of each, from the middle of the wall.</param>
    private static MeshRecipe Wall(string name, float length, params float[] windows) => new(name, 4500, () =>
    {
        var wall = new Shape(
            Kit.Box(length, High, Thick, .05f, 1, .5f).TintB(), Kit.Box(length + .02f, Rail, Thick + .05f, .04f, 1, .5f).TintA(),
            Kit.Box(length + .04f, .09f, Thick + .12f, .03f, 1, 1).At(0, Rail, 0).Paint(Palette.White),
            Kit.Box(length + .14f, .14f, Thick + .14f, .045f, 1, 1).At(0, High - .03f, 0).Paint(Palette.White),
            Kit.Box(length + .04f, .12f, Thick + .12f, .03f, 1, 1).Paint(Palette.White));
        for (int i = 0; i < Length; i++) wall.Add(Kit.Box(.72f, .40f, Thick + .09f, .03f, 1).At(i - (Length - 1) / 2f, .22f, 0).TintA(.8f));
        foreach (float x in windows) wall.Add(Window().At(x, 0, -Thick / 2));
        return wall.Occlude(.35f, .25f);
    });

    private static Shape Window() => new(
        Kit.Box(1.06f, .86f, .08f, .035f, 2).At(0, .95f, 0).Paint(Palette.White),
        Kit.Box(.88f, .68f, .06f, .02f, 1).At(0, 1.04f, -.03f).Paint(0x9BE3FF, 0xE4FAFF).Glow(.55f).Gloss(.8f),
        Kit.Box(.05f, .68f, .05f, .015f, 1).At(0, 1.04f, -.05f).Paint(Palette.White),
        Kit.Box(1.16f, .07f, .18f, .025f, 1).At(0, .90f, -.06f).Paint(Palette.White));
}
