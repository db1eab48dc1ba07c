/*
 * Registers the desk scene in two variants, told apart by the walks flag, and for each an arcade
 * game under the same key, whose toy shows four figures holding up a load.
 */
namespace Quandrel.RampartRaise.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A desk at night, and those who tidy it.</summary>
public sealed class FollowersContent : Runtime.Content
{
    public const string SCENE = "Followers/Desk", WALK = "Followers/Walk";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, static () => DeskScene.Build(walks: false));
        Assets.RegisterScene(WALK, static () => DeskScene.Build(walks: true));
        new ArcadeGame(SCENE, "Followers", new(static () => Toy("Followers", Desk.Eraser.Drawn(), .95f))).Register();
        new ArcadeGame(WALK, "Followers on Foot", new(static () => Toy("Followers on Foot", Desk.Pencil.Drawn(), .42f))).Register();
    }

    /// <summary>
    /// The size scales the load alone; its carriers stay at .55 whatever they hold.
    /// </summary>
    private static SceneObject Toy(string name, MeshRenderer load, float size)
    {
        var toy = new SceneObject(name) { new SceneObject("Load", new(0, .95f, 0), new(0, 18, 6), size) { load } };
        for (int i = 0; i < 4; i++)
        {
            // The remainder sets x and the whole-number division sets z, so i = 2 stands at x =
            // -.4, z = .3, and the four take the corners of a rectangle.
            var carrier = Crowd.Figure(i);
            (carrier.Transform.LocalPosition, carrier.Transform.LocalScale) = (new((i % 2 - .5f) * .8f, 0, (i / 2 - .5f) * .6f), new(.55f));
            carrier.Transform.LocalAngles = new(0, 200 + i * 8, 0);
            carrier.Add(new ClipPlayer(Crowd.Hold) { PlaysAtOnce = true });
            toy.Add(carrier);
        }

        return toy;
    }
}
