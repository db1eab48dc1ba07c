namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Tells who stands on land for sale without a coin where coins come from, and points out the way there.</summary>
internal sealed class EmptyPurse : Component
{
    private const float Width = 470, Height = 140, Patience = .8f, Seconds = .3f;

    private GridEngine? grid;
    private BendPoint? view;
    private float waited;

    public required Label Coins { get; init; }
    public required SceneObject Bubble { get; init; }

    /// <summary>The ways to the games, of which at most one is there.</summary>
    public required Transform[] Ways { get; init; }

    /// <summary>Hangs below the coins that are missing.</summary>
    public static SceneObject Build() => new("Empty Purse", RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -22, Width, Height), active: false)
    {
        new BubbleFace { IsTailOnTop = true },
        Widgets.Text(RectTransform.Fill(20, 20, 20, 18), "No coins left!\nGames bring more.", Theme.Plain(44) with { Wrap = true }),
    };

    protected override void OnUpdate()
    {
        if (grid == null) grid = Scenes.Find<GridEngine>();
        if (view == null) view = Scenes.Find<BendPoint>();
        bool isWaiting = grid != null && grid.CurrentTriggeredSection.CurrentValue.HasValue && !view!.Builder.IsLive, wasShown = waited >= Patience;
        waited = isWaiting && Coins.Text == "0" ? waited + Clock.Delta : 0;
        if (waited >= Patience == wasShown) return;
        Bubble.Transform.KillTweens();
        if (wasShown)
        {
            Bubble.Transform.TweenScale(0, Seconds).OnComplete(() => Bubble.SetActive(false));
            return;
        }

        Bubble.SetActive(true);
        Bubble.Transform.TweenScale(Vector3.One, Seconds).From(Vector3.Zero).Ease(Ease.OutBack);
        foreach (var way in Ways) way.TweenPunchScale(new(.25f), .8f, 4, .6f);
    }
}
