namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Finds where a screen lets the world be seen: the highest strip across the middle of the view without texts, keys or pictures.</summary>
internal sealed class FreeStrip
{
    /// <summary>What is higher than so much of the view is a backdrop.</summary>
    private const float Backdrop = .45f;

    /// <summary>Who stands in the middle needs no room beside him.</summary>
    private const float Left = .25f, Right = .75f;

    /// <summary>Faint things, and those that only just pop up.</summary>
    private const float Faintest = .1f, Smallest = 8;

    /// <summary>The counters over every game, on the canvas: nobody looks good behind them.</summary>
    private const float Counters = 150;

    private readonly List<(float From, float To)> taken = [];

    /// <returns>Its lower and upper edge, in pixels of the view.</returns>
    public (float From, float To) Of(SceneObject screen) => Of(screen, (0, GameView.Height));

    /// <summary>The same for who stands somewhere already: he stays there as long as half of it is free, also when there is more room
    /// elsewhere.</summary>
    public (float From, float To) Of(SceneObject screen, (float From, float To) present)
    {
        taken.Clear();
        Gather(screen);
        taken.Add((present.To, GameView.Height));
        taken.Add((GameView.Height - Counters * GameView.ScaleFactor, GameView.Height));
        taken.Sort(static (a, b) => a.From.CompareTo(b.From));
        var (best, reached) = ((From: 0f, To: 0f), present.From);
        foreach (var (start, to) in taken)
        {
            float from = MathF.Min(start, present.To);
            if (from - reached > best.To - best.From) best = (reached, from);
            reached = MathF.Max(reached, to);
        }

        return present.To - present.From < GameView.Height && best.To - best.From < (present.To - present.From) / 2 ? Of(screen) : best;
    }

    private void Gather(SceneObject node)
    {
        if (!node.IsActive || node.Transform is not RectTransform) return;
        if (node.Get<CanvasGroup>() is { Alpha: < Faintest } && node.Get<KeptBack>() == null) return;
        foreach (var component in node.Components)
            if (component is Graphic { IsRunning: true, Alpha: > Faintest } graphic)
                Take(graphic is Label label ? label.ScreenText : graphic.Rect.ScreenRect);
        foreach (var child in node.Children) Gather(child);
    }

    private void Take(in Rect area)
    {
        if (area.Height < Smallest || area.Height > GameView.Height * Backdrop) return;
        if (area.Right > GameView.Width * Left && area.X < GameView.Width * Right) taken.Add((area.Y, area.Top));
    }
}
