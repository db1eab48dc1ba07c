/*
 * Shows an open request as a number with an icon, and pops up whenever its object is enabled.
 * Updates change only the content, so they neither show the bubble nor replay the pop.
 */
namespace Quandrel.GrillRush.Request;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>A speech bubble with what somebody still wants, or with a table when there is none free.</summary>
public sealed class RequestBubble : Component
{
    private const float PopSeconds = 0.25f;

    public required Label _text;
    public required Image _icon;
    public required Sprite _burgerSprite, _crateSprite;
    public required SceneObject _burgerRequestContainer, _tableRequestContainer, _starsParent;

    public void UpdateCustomerBubble(int amountLeft, int stars, bool isTableAvailable)
    {
        // An update that comes after the bubble is destroyed is dropped before it touches the
        // label or icon.
        if (IsDestroyed) return;
        Show(amountLeft, _burgerSprite);
        _starsParent.SetActive(stars > 0);
        _burgerRequestContainer.SetActive(isTableAvailable);
        _tableRequestContainer.SetActive(!isTableAvailable);
    }

    public void UpdateDriveThruBubble(int amountLeft) => Show(amountLeft, _crateSprite);

    protected override void OnEnabled()
    {
        // Ends a pop still running from an earlier enabling, which would otherwise compete with
        // the new one over the scale.
        Transform.KillTweens();
        Transform.LocalScale = Vector3.Zero;
        Transform.TweenScale(1, PopSeconds).Ease(Ease.OutBack);
    }

    private void Show(int amountLeft, Sprite sprite) => (_text.Text, _icon.Sprite) = (amountLeft.ToInvariantString(), sprite);
}
