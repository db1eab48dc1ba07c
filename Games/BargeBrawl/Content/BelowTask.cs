namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;

/// <summary>Stands below the task of the game, and moves up into its place when that has gone.</summary>
internal sealed class BelowTask : Component
{
    private const float Room = 126, Pace = 7;

    private MilestoneBarUIRoot? bar;

    protected override void OnUpdate()
    {
        if (bar == null) bar = Scenes.Find<MilestoneBarUIRoot>();
        float wanted = bar == null ? 0 : -Room * bar._gameTaskGroup.Alpha;
        var place = (RectTransform)Transform;
        place.AnchoredPosition = new(0, place.AnchoredPosition.Y.Nearing(wanted, Pace));
    }
}
