namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Belongs on the screen of a defeat: one sees at a glance why, and how he takes it who sits in the tub, with toys in both hands and one on his cap.
/// </summary>
internal sealed class NoRoom : Component
{
    /// <summary>Until the row lies above the keys and his cap below the title.</summary>
    private const float StepsBack = 4.1f, Seconds = .8f;

    /// <summary>From his hips.</summary>
    private static readonly (MeshRecipe Toy, Vector3 Place)[] InHands =
        [(BathToys.Whale, new(-.60f, .60f, .04f)), (BathToys.Octopus, new(.60f, .60f, .04f))];

    /// <summary>Up to us.</summary>
    private static readonly Vector3 Looks = new(34, 180, 0);

    private const float Size = .54f, PopSeconds = .3f;

    public required Transform Camera { get; init; }
    public required SceneObject Bather { get; init; }

    protected override void OnEnabled()
    {
        Camera.TweenMove(Camera.Position - Camera.Forward * StepsBack, Seconds).Ease(Ease.InOutSine);
        var head = Bather.FindDeep("Head")!;
        head.Add(new SceneObject("Mouth", new Vector3(0, Figure.HeadMiddle, 0)) { Faces.Gasp.Airy() });
        Bather.Require<Animator>().Set("Lost", true);
        head.Find("Foam")!.SetActive(false);
        Give(head, BathToys.Frog, new(.02f, .83f, -.02f));
        foreach (var (toy, place) in InHands) Give(Bather.Find("Rig/Hips")!, toy, place);
    }

    private static void Give(SceneObject to, MeshRecipe toy, Vector3 place)
    {
        var given = new SceneObject("Toy", place, Looks, 0) { toy.Drawn() };
        to.Add(given);
        given.Transform.TweenScale(Size, PopSeconds).Ease(Ease.OutBack);
    }
}
