/*
 * Sets up the garden's birds: Build hands a BirdEngine the one template, and BuildBird makes each
 * bird from a SmallBird, a trigger collider and a BirdBehavior that drives the animator which
 * SmallBird.Build gives out.
 */
namespace Quandrel.Home.Content;

using Quandrel.Home.Animals;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The birds that come to the garden.</summary>
internal static class BirdParts
{
    private const float Size = 1.35f;

    private static readonly Template<BirdBehavior> Bird = new(BuildBird);

    public static SceneObject Build() => new("Birds") { new BirdEngine { _birdTemplates = [Bird] } };

    private static SceneObject BuildBird()
    {
        var bird = SmallBird.Build(Size, out var animator);
        bird.Add(new SphereCollider { Radius = .5f, IsTrigger = true });
        bird.Add(new BirdBehavior { _animator = animator, _bird = bird.Transform });
        return bird;
    }
}
