namespace Quandrel.TitanDash.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>How large the titan is who waits: it stands over his head, too, but he is far away, and the counters lie before him.</summary>
internal static class TitansLevel
{
    public static SceneObject Build(RectTransform place, float size)
    {
        float picture = place.SizeDelta.Y;
        var text = new Label("", Theme.Floating(size, Theme.Stop, TextAlign.Left));
        return new SceneObject("Titan's Level", place)
        {
            Widgets.Icon(RectTransform.At(Anchor.Left, 0, 0, picture, picture), "Boss"),
            new SceneObject("Number", RectTransform.Fill(picture + 8, 0, 0, 0)) { text, new OverHisHead { Text = text } },
        };
    }

    private sealed class OverHisHead : Component
    {
        public required Label Text { get; init; }

        protected override void OnStarted()
        {
            var level = Scenes.Find<TitanDashLevelVisuals>()?.BossAnimator.BossLevelText;
            if (level != null) Text.Text = level.Text;
        }
    }
}
