namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;
using Quandrel.TitanDash.UI;

/// <summary>Before the run everybody's level is the same, and the menu has more to say; in the fight both levels stand over the health.</summary>
internal sealed class OnlyOnRun : Component
{
    public required Label Text { get; init; }

    protected override void OnLateUpdate() => Text.Enabled = Scenes.Find<TitanDashMovementUiRoot>() != null;
}
