namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Hangs over a tapped thing: what it is called, and what can be done with it.</summary>
public sealed class GridItemInfoBubbleBehaviour : Component
{
    private const float ScaleSeconds = 0.3f, ButtonSlide = 100, Above = 190, Below = 110, TopBar = 130, TailInset = 70;

    /// <summary>What the keys take on each side of the view.</summary>
    private const float Sides = 190;

    /// <summary>Keeps it over the thing.</summary>
    public required StickTo _place;

    /// <summary>Grows and shrinks.</summary>
    public required RectTransform _container;
    public required BubbleFace _face;
    public required Label _titleText, _descriptionText;
    public required SceneObject _movePromptBox, _gameBox;
    public required Button _rotateLeftButton, _rotateRightButton, _interactionButton;

    public void Setup(GridUIHandle.ICallbacks callbacks)
    {
        _rotateLeftButton.Clicked += callbacks.OnRotateItemLeft;
        _rotateRightButton.Clicked += callbacks.OnRotateItemRight;
        _interactionButton.Clicked += callbacks.OnInteract;
    }

    public void Show(IItemConfig itemConfig, Transform itemTransform)
    {
        _place.Target = itemTransform;
        (_titleText.Text, _descriptionText.Text) = (itemConfig.ItemName, itemConfig.Description);
        _gameBox.SetActive(false);
        _movePromptBox.SetActive(true);
        _container.CompleteTweens();
        _rotateLeftButton.Rect.CompleteTweens();
        _rotateRightButton.Rect.CompleteTweens();
        Object.SetActive(true);
        _container.TweenScale(Vector3.One, ScaleSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
        SlideIn(_rotateLeftButton.Rect, ButtonSlide);
        SlideIn(_rotateRightButton.Rect, -ButtonSlide);
        _interactionButton.Object.SetActive(itemConfig.Interactable);
    }

    public void Hide() => _container.TweenScale(0, ScaleSeconds).OnComplete(() => Object.SetActive(false));

    protected override void OnCreated()
    {
        Place(isAbove: true, aside: 0);
        Object.SetActive(false);
    }

    /// <summary>
    /// Over a thing at the upper edge there is no room. At the sides it moves into the view, clear of the keys there.
    /// </summary>
    protected override void OnLateUpdate()
    {
        var (view, thing) = (GameView.Size / GameView.ScaleFactor, new Vector2(Transform.Position.X, Transform.Position.Y) / GameView.ScaleFactor);
        float edge = _container.Width / 2 + Sides;
        Place(view.Y - thing.Y - TopBar >= Above + _container.Height, Math.Clamp(thing.X, edge, view.X - edge) - thing.X);
    }

    private void Place(bool isAbove, float aside)
    {
        _container.Pivot = isAbove ? Anchor.Bottom : Anchor.Top;
        _container.AnchoredPosition = new(aside, isAbove ? Above : -Below);
        float most = _container.Width / 2 - TailInset;
        (_face.IsTailOnTop, _face.Tail) = (!isAbove, Math.Clamp(-aside, -most, most) / _container.Width);
    }

    private static void SlideIn(RectTransform button, float from)
    {
        float rest = button.AnchoredPosition.X;
        button.TweenAnchoredX(rest, ScaleSeconds).From(rest + from).Ease(Ease.OutBack);
    }
}
