/*
 * Builds the entrance as something for sale: posts, doors and a trigger that come with buying, and
 * a fence with a collider until then. One animator joins the parts, as it sits on the doors and is
 * also given to the door trigger. Its states turn the leaves by name, so the names in Leaf and
 * Swing must agree. The confetti is added after the sale object is built, and starts switched off.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Animations;
using Quandrel.Runtime;

/// <summary>Two swinging doors, so low that whoever goes through is seen over them. Until they are bought, a fence bars the way.</summary>
internal static class Entrance
{
    /// <summary>
    /// Both keys of a swing hold the same angle, so the movement comes from fading between poses;
    /// SwingSeconds is therefore also the fade's length.
    /// </summary>
    private const float HalfWidth = 1.25f, OpenAngle = 95, SwingSeconds = 0.28f;

    /// <summary>Of their full height.</summary>
    private const float LowPost = 0.42f, LowDoor = 0.55f;

    /// <summary>A door asks on which side of its forward somebody comes.</summary>
    private static readonly Vector3 AlongWall = new(0, 90, 0);

    private static readonly ParticleStyle Confetti = new()
    {
        Mesh = Play.Tile, Pass = DrawPass.Airy, Size = 0.16f, SizeSpread = 0.4f, Speed = 7, SpeedSpread = 0.5f, Spread = 40, Gravity = 7, Life = 2.2f,
        Radius = 0.5f, Spin = 500, Colours = [Palette.Red, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.Violet, Palette.Pink],
    };

    /// <summary>
    /// With isOpen on and direction above 0 both ways out of Closed hold, so the narrower one
    /// stands first; a direction of 0 or less leaves only Outwards. An open door must pass through
    /// Closed before it can swing to the other side.
    /// </summary>
    private static readonly StateTable Swinging = new StateTable()
        .Add("Closed", Swing("Closed", 0)).Add("Inwards", Swing("Inwards", -OpenAngle)).Add("Outwards", Swing("Outwards", OpenAngle))
        .Go("Closed", "Inwards", When.On("isOpen"), When.Above("direction", 0)).Go("Closed", "Outwards", When.On("isOpen"))
        .Go("Inwards", "Closed", When.Off("isOpen")).Go("Outwards", "Closed", When.Off("isOpen"));

    public static SceneObject Build(out DoorTriggerBehaviour door)
    {
        var animator = new Animator(Swinging);
        door = new DoorTriggerBehaviour { _animator = animator };
        var doors = new SceneObject("Doors")
        {
            animator, Leaf("Left", -HalfWidth, 0), Leaf("Right", HalfWidth, 180),
        };
        var posts = new SceneObject("Posts") { Post(-HalfWidth - 0.14f), Post(HalfWidth + 0.14f) };
        var confetti = new SceneObject("Confetti", position: new(0, 1, 0), active: false) { new Particles { Style = Confetti, Burst = 120 } };
        var built = new ForSale(GrillRusherConsts.ENTRANCE_ID, FloorPlan.Entrance)
        {
            Looks = [posts, doors],
            Works =
            [
                new SceneObject("Doorway", angles: AlongWall)
                {
                    // Its object is turned by 90 degrees, so 2.2 reaches through the doorway and
                    // 2.4 along the wall, just within the 2.46 left between the posts' colliders.
                    door, new BoxCollider { IsTrigger = true, Size = new(2.2f, 2, 2.4f), Centre = new(0, 1, 0) },
                },
            ],
            Before = static () =>
                new SceneObject("Fence") { new BoxCollider { Size = new(2.8f, 2, 0.4f), Centre = new(0, 1, 0) }, Diner.Barrier.Drawn() },
            PayAt = new(0, 0, -1.7f), StepAside = new(0, 0, -1.5f), Preview = Spots.Preview(0.55f, (Diner.SwingDoor, -0.6f, 0)),
        }.Build();
        built.Add(confetti);
        built.Add(new EntranceAnimationBehaviour { _confettiSceneObject = confetti });
        return built;
    }

    /// <summary>Both leaves open to the same side.</summary>
    private static Clip Swing(string name, float angle) => new Clip(name, SwingSeconds) { FadeIn = SwingSeconds }
        .Turn("Left", [(0, new(0, angle, 0)), (SwingSeconds, new(0, angle, 0))])
        .Turn("Right", [(0, new(0, 180 - angle, 0)), (SwingSeconds, new(0, 180 - angle, 0))]);

    /// <summary>
    /// The right leaf is the left one turned by 180 degrees, so that each hangs on its own post.
    /// Only the height is scaled, which keeps the width that closes the gap.
    /// </summary>
    private static SceneObject Leaf(string name, float x, float turn)
    {
        var leaf = new SceneObject(name, new Vector3(x, 0, 0), new(0, turn, 0)) { Diner.SwingDoor.Drawn() };
        leaf.Transform.LocalScale = new(1, LowDoor, 1);
        return leaf;
    }

    /// <summary>
    /// Only the look is shortened. The collider sits on the unscaled object and stays 2 high.
    /// </summary>
    private static SceneObject Post(float x) => new("Post", position: new(x, 0, 0))
    {
        new SceneObject("Look", scale: LowPost) { Diner.Post.Drawn() }, new ContactShade { Radius = 0.2f },
        new CapsuleCollider { Radius = 0.16f, Height = 2, Centre = new(0, 1, 0) },
    };
}
