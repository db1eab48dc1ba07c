namespace Quandrel.UI;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Fits a panel into the part of the screen that nothing covers. On a computer that is the whole view.</summary>
public sealed class BideBySafeArea : Component
{
    public RectTransform? _componentArea;
    public Rect _safeArea;

    public void EnforceSafeArea()
    {
        UpdateSafeArea();
        _componentArea ??= (RectTransform)Transform;
        _componentArea.AnchorMin = new Vector2(_safeArea.X, _safeArea.Y) / GameView.Size;
        _componentArea.AnchorMax = new Vector2(_safeArea.X + _safeArea.Width, _safeArea.Y + _safeArea.Height) / GameView.Size;
    }

    protected override void OnCreated() => EnforceSafeArea();

    private void UpdateSafeArea() => _safeArea = new(0, 0, GameView.Width, GameView.Height);
}
