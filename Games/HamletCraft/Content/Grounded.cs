namespace Quandrel.HamletCraft.Content;

using Quandrel.Runtime;

/// <summary>Marks where to tap: on the water for land, else on top of what the next storey will stand on.</summary>
public sealed class Grounded : Component
{
    private const float OnWater = .18f, OnFloor = -.47f;

    protected override void OnUpdate()
    {
        bool isLand = Object.Parent!.Transform.Position.Y - HamletScene.Height < .5f;
        Transform.LocalPosition = new(0, isLand ? OnWater : OnFloor, 0);
    }
}
