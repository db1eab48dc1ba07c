namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Goes as soon as the engine's nose reaches it, or it would stick in the boiler until it is paid.</summary>
internal sealed class SweptCoin : Component
{
    private const float Nose = 1.05f;

    public required Block Block { get; init; }

    protected override void OnUpdate() =>
        Transform.LocalScale = new(Vector3.Distance(Block.grid.gm.train.Transform.Position, Block.Transform.Position) < Nose ? 0 : 1);
}
