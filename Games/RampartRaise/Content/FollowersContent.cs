namespace Quandrel.RampartRaise.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A desk at night, and those who tidy it.</summary>
public sealed class FollowersContent : Runtime.Content
{
    public const string SCENE = "Followers/Desk";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, DeskScene.Build);
        new ArcadeGame(SCENE, "Followers", new(Toy)).Register();
    }

    private static SceneObject Toy()
    {
        var toy = new SceneObject("Followers") { new SceneObject("Eraser", new(0, .95f, 0), new(0, 18, 6), .95f) { Desk.Eraser.Drawn() } };
        for (int i = 0; i < 4; i++)
        {
            var carrier = Crowd.Figure(i);
            (carrier.Transform.LocalPosition, carrier.Transform.LocalScale) = (new((i % 2 - .5f) * .8f, 0, (i / 2 - .5f) * .6f), new(.55f));
            carrier.Transform.LocalAngles = new(0, 200 + i * 8, 0);
            carrier.Add(new ClipPlayer(Crowd.Hold) { PlaysAtOnce = true });
            toy.Add(carrier);
        }

        return toy;
    }
}
