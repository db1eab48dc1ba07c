namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.Trees;

/// <summary>
/// Gives blows their weight: a flash at the notch, a jolt of the picture, leaves that come down. A felled tree leaves its stump, and
/// where its crown hits the ground there is dust, and a shower of leaves.
/// </summary>
public sealed class TreeFeel : Component
{
    private const float FlashSeconds = 0.11f, StumpSeconds = 0.35f;
    private const float Thud = 3, CrownAt = 1.1f;
    private const int FewLeaves = 1, ManyLeaves = 3, AllLeaves = 8;

    public required TreeBehaviour Tree { get; init; }
    public required Particles Leaves { get; init; }
    public required ImpulseSource Jolt { get; init; }
    public required SceneObject Flash { get; init; }
    public required SceneObject Feet { get; init; }

    /// <summary>What one bumps into.</summary>
    public required SceneObject Trunk { get; init; }

    public required SceneObject Stump { get; init; }

    /// <summary>The dust where a crown hits the ground.</summary>
    internal static readonly Template Landing = new(static () => new("Landing")
    {
        new Particles
        {
            Style = new()
            {
                Mesh = Diner.Puff, Pass = DrawPass.Soft, Colours = [new(255, 246, 224, 200), new(242, 226, 192, 200)], Size = 0.6f, SizeSpread = 0.5f,
                Speed = 3, Spread = 88, Gravity = -0.4f, Drag = 0.9f, Life = 0.6f, Growth = 1.5f, Radius = 0.4f,
            },
            Burst = 5, IsPassing = true,
        },
    });

    protected override void OnCreated()
    {
        Tree.Hit += isWorse => Strike(isWorse ? ManyLeaves : FewLeaves, isWorse ? 1 : 0.6f);
        Tree.Felled += Fell;
        Tree.Landed += Land;
    }

    /// <summary>Also when it had fallen before the player came.</summary>
    protected override void OnDisabled()
    {
        if (!Object.ActiveSelf) Stump.SetActive(true);
    }

    private void Strike(int leaves, float jolt)
    {
        Leaves.Emit(leaves);
        Jolt.Shake(jolt);
        Flash.SetActive(true);
        Flash.Transform.KillTweens();
        Flash.Transform.LocalScale = new(0.5f);
        Flash.Transform.TweenScale(1.25f, FlashSeconds).Ease(Ease.OutQuad).OnComplete(() => Flash.SetActive(false));
    }

    private void Fell()
    {
        Strike(ManyLeaves, 1.4f);
        Feet.SetActive(false);
        Stump.SetActive(true);
        Stump.Transform.LocalScale = new(1.4f, 0.5f, 1.4f);
        Stump.Transform.TweenScale(1, StumpSeconds).Ease(Ease.OutBack);
    }

    private void Land()
    {
        var crown = Vector3.Transform(new(0, CrownAt, 0), Tree._modelContainer.Rotation) + Tree._modelContainer.Position;
        Leaves.Transform.Position = crown with { Y = 0.5f };
        Leaves.Emit(AllLeaves);
        Landing.Create(crown with { Y = 0.1f }, Quaternion.Identity);
        Jolt.Shake(Thud);
        Trunk.SetActive(false);
    }
}
