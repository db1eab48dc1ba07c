namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Points at what the lesson speaks of, once somebody has not touched anything for a moment.</summary>
internal sealed class ShowingHand : Component
{
    private const float Patience = 1.6f, Press = .14f, PressesPerSecond = .7f;

    private float idle;

    public required VillageFuseEngine Engine { get; init; }
    public required SceneObject Hand { get; init; }

    /// <summary>Points at the key that brings boxes.</summary>
    public required SceneObject KeyHand { get; init; }

    protected override void OnLateUpdate()
    {
        idle = Input.Pointer.IsHeld ? 0 : idle + Clock.Delta;
        bool isDue = idle > Patience && Engine.TutorialStep < 2 && Engine.PlayerLevel == 1 && Engine.HouseCount == 0;
        var target = isDue ? FindTarget() : null;
        KeyHand.SetActive(isDue && Engine.TutorialStep == 1 && target == null);
        Hand.SetActive(target != null);
        if (target == null) return;
        var place = (RectTransform)Hand.Transform;
        place.PlaceOver(target.Transform.Position);
        place.LocalScale = new(1 - Press * MathF.Max(0, MathF.Sin(Clock.Time * PressesPerSecond * MathF.Tau)));
    }

    /// <summary>Land that shines, then what can be merged, then a box.</summary>
    private VillageFuseBlock? FindTarget()
    {
        if (Engine.TutorialStep == 0) return FindLand();
        return Engine.Blocks.Find(block => block.ContainerContent is null && !block.Ground && block.Object.IsActive
                && Engine.Blocks.Count(other => other.Object.IsActive && other.CanTakeBlock(block)) > 1)
            ?? Engine.Blocks.Find(static block => block.ContainerContent is not null && block.Object.IsActive);
    }

    /// <summary>On the right, where the hand lies on the water and hides nobody.</summary>
    private VillageFuseBlock? FindLand()
    {
        VillageFuseBlock? best = null;
        float farthest = float.MinValue;
        foreach (var block in Engine.Blocks)
        {
            float aside = Vector3.Dot(block.Transform.Position, Stage.Current.Camera.Right);
            if (!block.Ground || !block.Sunken || block.UnlockLevel > Engine.PlayerLevel || aside <= farthest) continue;
            (best, farthest) = (block, aside);
        }

        return best;
    }
}
