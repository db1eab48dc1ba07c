/*
 * Fills one reward slot with a model or a currency picture and drives its amount label. A model
 * built from an asset template is owned by a RewardContext, which the next template, ClearItem or
 * the end of the component disposes. SetItem leaves the label alone, so a caller follows it with
 * SetAmount, while the two currency methods switch on their picture and set the amount in one
 * call.
 */
namespace Quandrel.Shared.LevelUpRewards;

using System.Numerics;
using Quandrel.Application.Pets;
using Quandrel.Application.UI.Utils;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Shows one reward: a model or a currency, and how many.</summary>
public sealed class LevelUpRewardBehaviour : Component
{
    private const float PUNCH_DURATION = 0.2f;

    public required Transform _itemContainer;
    public required Transform _petContainer;
    public required Label _amountText;
    public required SceneObject _softcurrencyImage;
    public required SceneObject _premiumCurrencyImage;

    private Option<RewardContext> _currentItemContext;

    /// <summary>Shows a hat, an item or a chest in place of what was shown before.</summary>
    public void SetItem(AssetReference<Template> template)
    {
        ClearItem();
        var context = new RewardContext();
        // Stored before Load runs. If the load fails, the context has emptied itself, and clearing
        // it later does nothing.
        _currentItemContext = new(context);
        context.Load(template, _itemContainer.Object);
    }

    public void SetItem(IPetVisualsTemplate petVisuals)
    {
        foreach (var model in petVisuals.Instantiate(_petContainer).UIItemBehaviour) model.SetupForUIWithUIScaleAndOffset();
    }

    public void ClearItem()
    {
        foreach (var context in _currentItemContext) context.Dispose();
        _currentItemContext = default;
    }

    public void ShowSoftCurrency(int amount) => ShowCurrency(_softcurrencyImage, amount);

    public void ShowPremiumCurrency(int amount) => ShowCurrency(_premiumCurrencyImage, amount);

    /// <summary>
    /// None hides the label and a number shows it. The loop body runs at most once, so its continue
    /// statements only skip the rewriting or the punch: setting 5 where "5" already stands leaves
    /// the text alone, but still reaches SetActive.
    /// </summary>
    public void SetAmount(Option<int> amount, bool withAnimation)
    {
        foreach (int number in amount)
        {
            string text = number.ToInvariantString();
            if (text == _amountText.Text) continue;
            _amountText.Text = text;
            if (!withAnimation) continue;
            // Brings a punch that is still under way to its end, so that the next one starts from
            // the resting scale.
            _amountText.Transform.CompleteTweens();
            _amountText.Transform.TweenPunchScale(Vector3.One, PUNCH_DURATION);
        }

        _amountText.Object.SetActive(amount.HasValue);
    }

    protected override void OnDestroyed() => ClearItem();

    private void ShowCurrency(SceneObject image, int amount)
    {
        image.SetActive(true);
        SetAmount(new(amount), withAnimation: true);
    }

    /// <summary>The model that a slot shows.</summary>
    private sealed class RewardContext : IDisposable
    {
        private Option<AssetInstance> _handle;

        /// <summary>A model that cannot be built leaves its slot empty; the reward is the player's all the same.</summary>
        public void Load(AssetReference<Template> template, SceneObject parent)
        {
            try
            {
                var instance = template.Instantiate(parent);
                // Kept before the setup call, so that the catch block can dispose the instance if
                // the setup throws.
                _handle = new(instance);
                instance.Object.Get<IUIModelBehaviour>()?.SetupForUIWithUIScaleAndOffset();
            }
            catch (Exception error)
            {
                Log.Error(error, $"The model of a reward, {template}");
                Dispose();
            }
        }

        public void Dispose()
        {
            foreach (var instance in _handle) instance.Dispose();
            _handle = default;
        }
    }
}
