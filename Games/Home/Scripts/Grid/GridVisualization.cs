/*
 * Fades the cell overlay between invisible and its shown opacity, keeping one tween at a time.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Draws a section's cells over its floor while something is being placed.</summary>
public sealed class GridVisualization : Component
{
    private const float Shown = 0.35f;

    public required MeshRenderer _renderer;
    public float _fadeDuration = 0.3f;

    private Option<Tween> _currentTween;

    public bool IsShown { get; private set; }

    public void Show() => Fade(0, Shown);

    public void Hide() => Fade(Shown, 0);

    protected override void OnCreated()
    {
        Hide();
        // Finishes the fade at once, so the overlay starts out invisible.
        foreach (var tween in _currentTween) tween.Complete();
    }

    private void Fade(float from, float to)
    {
        // Changes when the fade begins, not when it ends.
        IsShown = to > 0;
        // Otherwise the older fade would go on writing the same opacity.
        foreach (var tween in _currentTween) tween.Kill();
        _currentTween = new(_renderer.TweenFade(to, _fadeDuration).From(from));
    }
}
