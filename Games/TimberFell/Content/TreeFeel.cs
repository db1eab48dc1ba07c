namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.Trees;

/// <summary>
/// Gives blows their weight: a flash at the notch, a jolt of the picture, leaves that come down. A felled tree leaves its stump, and a shower of
/// leaves.
/// </summary>
public sealed class TreeFeel : Component
{
    private const float FlashSeconds = 0.11f, StumpSeconds = 0.35f;
    private const int FewLeaves = 1, ManyLeaves = 3, AllLeaves = 11;

    public required TreeBehaviour Tree { get; init; }
    public required Particles Leaves { get; init; }
    public required ImpulseSource Jolt { get; init; }
    public required SceneObject Flash { get; init; }
    public required SceneObject Feet { get; init; }

    /// <summary>What one bumps into.</summary>
    public required SceneObject Trunk { get; init; }

    public required SceneObject Stump { get; init; }

    protected override void OnCreated()
    {
        Tree.Hit += isWorse => Strike(isWorse ? ManyLeaves : FewLeaves, isWorse ? 1 : 0.6f);
        Tree.Felled += Fell;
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
        Strike(AllLeaves, 1.4f);
        Feet.SetActive(false);
        Trunk.SetActive(false);
        Stump.SetActive(true);
        Stump.Transform.LocalScale = new(1.4f, 0.5f, 1.4f);
        Stump.Transform.TweenScale(1, StumpSeconds).Ease(Ease.OutBack);
    }
}
