/*
 * Puts together a gingerbread person who walks, has a hunter to flee from and can be sliced in two
 * stages. Build joins the walking, the animation and two sliceable things, hat and cookie, under
 * one "Citizen". Fate then looks each frame at which of the two is left: without the hat, the
 * cookie's collider comes on; without the cookie, the whole citizen goes.
 */
namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Slicing;

/// <summary>Gingerbread people. Their hats go first.</summary>
internal static class Citizens
{
    private const float Speed = 2.5f, HatSize = .50f, FleeDistance = 3;

    /// <summary>Hats sit far back: from above, a brim would hide the eyes.</summary>
    private static readonly Vector3 Crown = new(0, .83f, -.04f), Tipped = new(-16, 0, 0);

    /// <summary>
    /// Key times are shares of the clip, and first and last keys agree, so that the loop doesn't
    /// jump. Waddle tips from side to side in .42 seconds and hops twice meanwhile, with the feet
    /// down whenever it is tipped furthest.
    /// </summary>
    private static readonly Clip
        Idle = new Clip("Idle", 2.2f, loops: true).Turn("Rig", [(0, new(-9, 0, -3)), (.5f, new(-9, 0, 3)), (1, new(-9, 0, -3))])
            .Move("Rig", [(0, default), (1, default)]),
        Waddle = new Clip("Waddle", .42f, loops: true).Turn("Rig", [(0, new(-5, 0, -17)), (.5f, new(-5, 0, 17)), (1, new(-5, 0, -17))])
            .Move("Rig", [(0, default), (.25f, new(0, .17f, 0)), (.5f, default), (.75f, new(0, .17f, 0)), (1, default)]);

    private static readonly StateTable Moves = new StateTable()
        .Add("Idle", Idle).Add("Waddle", Waddle).Go("Idle", "Waddle", When.On("moving")).Go("Waddle", "Idle", When.Off("moving"));

    private static readonly (MeshRecipe Hat, Rgba? Colour)[] Hats =
        [(Art.Hats.Straw, Palette.Blue), (Art.Hats.Chef, Palette.Red), (Art.Hats.Beanie, Palette.Violet), (Art.Hats.Wizard, null)];

    private static readonly Rgba[] Icings = [Palette.White, 0xFFD4E2, 0xC9F4E6, 0xFFE9A8];

    /// <summary>
    /// The number settles looks and direction, and must not be negative, as it picks from the
    /// arrays by remainder. Number 5 gets hat 1 and icing 1, and faces 385, that is 25 degrees. As
    /// there are four of each, a hat goes with the same icing every time.
    /// </summary>
    public static SceneObject Build(int number, Vector3 place, Transform hunter)
    {
        var agent = new WalkAgent { Speed = Speed, Radius = .3f, MakesRoom = true };
        var animator = new Animator(Moves);
        var npc = new SlicerNPC { animator = animator, agent = agent, player = hunter, multiplyBy = FleeDistance };
        // Off until Fate sees that the hat is gone.
        var skin = new BoxCollider { Size = new(.7f, .95f, .3f), Centre = new(0, .48f, 0), Enabled = false };
        var cookie = new SceneObject("Gingerbread", layer: TownScene.People)
        {
            Pastry.Citizen.Drawn(Icings[number % Icings.Length]), skin, new Sliceable { Inside = Pastry.Gingerbread }, new SliceObject { NPC = npc },
        };
        var (shape, colour) = Hats[number % Hats.Length];
        // Box and centre are divided by HatSize because the object's scale multiplies them again.
        // Tilt aside, the box reaches from -.07 to 1.23 in height (.83 - .25, give or take .65)
        // and so covers the cookie's own, from 0 to .96: a blow at the body meets the hat.
        var hat = new SceneObject("Hat", Crown, Tipped, HatSize, layer: TownScene.People)
        {
            shape.Drawn(colour), new BoxCollider { Size = new Vector3(.9f, 1.3f, .6f) / HatSize, Centre = new(0, -.25f / HatSize, 0) },
            new Sliceable { Inside = Pastry.Cake(HatSize) }, new SliceObject(),
        };
        return new("Citizen", place, new(0, number * 77, 0))
        {
            agent, npc, animator,
            new SceneObject("Stage") { new PlaysToUs { Profile = 28, MostAside = 150 }, new SceneObject("Rig") { cookie, hat } },
            new ContactShade { Radius = .42f },
            new Fate { Skin = skin, Hat = hat, Cookie = cookie },
        };
    }

    /// <summary>Nobody is cut while he wears his hat, and nothing stays of who has been eaten.</summary>
    private sealed class Fate : Component
    {
        public required Collider Skin { get; init; }
        public required SceneObject Hat { get; init; }
        public required SceneObject Cookie { get; init; }

        protected override void OnUpdate()
        {
            // Both are set once and never cleared here: the comparison turns true when the object
            // has been destroyed. The cookie is asked first, since without it the hat no longer
            // matters.
            if (Cookie == null) Object.Destroy();
            else if (Hat == null) Skin.Enabled = true;
        }
    }
}
