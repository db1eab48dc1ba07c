namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;
using Quandrel.TitanDash.UI;

/// <summary>Before the run everybody's level is the same, and the menu has more to say.</summary>
internal sealed class QuietInMenu : Component
{
    public required Label Text { get; init; }

    protected override void OnLateUpdate() => Text.Enabled = Scenes.Find<TitanDashMenuUiRoot>() == null;
}
