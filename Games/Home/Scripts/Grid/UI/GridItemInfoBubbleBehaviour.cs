namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>Hangs over a tapped thing: what it is called, and what can be done with it.</summary>
public sealed class GridItemInfoBubbleBehaviour : Component
{
    private const float ScaleSeconds = 0.3f, ButtonSlide = 100;

    public required RectTransform _rectTransform;

    /// <summary>Grows and shrinks.</summary>
    public required RectTransform _container;
    public required Label _titleText, _descriptionText;
    public required SceneObject _movePromptBox, _gameBox;
    public required Button _rotateLeftButton, _rotateRightButton, _interactionButton;

    private Transform? _target;
    private Option<ICameraController> _cameraController;

    public void Setup(GridUIHandle.ICallbacks callbacks)
    {
        _rotateLeftButton.Clicked += callbacks.OnRotateItemLeft;
        _rotateRightButton.Clicked += callbacks.OnRotateItemRight;
        _interactionButton.Clicked += callbacks.OnInteract;
    }

    public void Show(IItemConfig itemConfig, Transform itemTransform, ICameraController cameraController)
    {
        (_target, _cameraController) = (itemTransform, new(cameraController));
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
        Place();
    }

    public void Hide() => _container.TweenScale(0, ScaleSeconds).OnComplete(() => Object.SetActive(false));

    protected override void OnCreated() => Object.SetActive(false);

    /// <summary>After the cameras have moved, or it would lag behind the thing.</summary>
    protected override void OnLateUpdate() => Place();

    private static void SlideIn(RectTransform button, float from)
    {
        float rest = button.AnchoredPosition.X;
        button.TweenAnchoredX(rest, ScaleSeconds).From(rest + from).Ease(Ease.OutBack);
    }

    private void Place()
    {
        if (_target is not { } target || target.Object == null) return;
        foreach (var cameras in _cameraController)
            foreach (var camera in cameras.EngineCamera)
            {
                if (camera == null) continue;
                var point = camera.WorldToScreen(CurvedWorld.Current.Bend(target.Position));
                _rectTransform.AnchoredPosition = new Vector2(point.X, point.Y) / GameView.ScaleFactor;
            }
    }
}
