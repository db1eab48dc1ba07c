namespace Quandrel.Application.Content;

using Quandrel.Application.Rewards.GameUnlock;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The screens that hand over coins and games.</summary>
public sealed class RewardsContent : Content
{
    public override void Register()
    {
        Assets.Register("Application/SoftCurrencyRewardUI", Coins);
        Assets.Register("Application/GameUnlockRewardUI", Game);
    }

    private static SceneObject Coins()
    {
        SceneObject next = RewardStage.ContinueKey(), amount = RewardStage.Amount(Theme.Treat);
        return RewardStage.Build("SoftCurrencyRewardUI", new SoftCurrencyRewardUIRoot { _continueButton = next.Require<Button>(), _amountText = amount.Require<Label>() },
            "Coins!", Theme.Treat, next, RewardStage.Heap("Coin", 6, 560), amount);
    }

    private static SceneObject Game()
    {
        const float size = 520;
        SceneObject next = RewardStage.ContinueKey(), name = Widgets.Text(RectTransform.At(Anchor.Centre, 0, -370, 940, 170), "", Theme.Title(120, Theme.Way), "Name");
        var banner = new Image { Sprite = "Games", Shadow = 0.35f };
        return RewardStage.Build("GameUnlockRewardUI",
            new GameUnlockRewardUIRoot { _continueButton = next.Require<Button>(), _gameBanner = banner, _gameName = name.Require<Label>() },
            "New game!", Theme.Stop, next,
            new SceneObject("Banner", RectTransform.At(Anchor.Centre, 0, 40, size, size)) { banner, new Appearing() }, name);
    }
}
