namespace Home;

using System.Globalization;
using Quandrel.Runtime;

/// <summary>Floats over a machine or a chest, tells its price, and draws from it.</summary>
public sealed class GachaButton : FloatingButton
{
    public Gacha? gacha;

    protected override Transform? Subject => gacha == null ? null : gacha.Transform;

    public void ButtonPressed()
    {
        if (gacha != null) gacha.Summon();
    }

    /// <summary>It has learnt, maybe anew, to whom it belongs.</summary>
    internal void Enable()
    {
        CG = Get<CanvasGroup>();
        if (gacha == null)
        {
            Object.SetActive(false);
            return;
        }

        priceText.Text = gacha.summonCost.ToString(CultureInfo.InvariantCulture);
        SortLater().Forget();
    }
}
