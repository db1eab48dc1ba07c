namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Reads all texts of a play-through and remembers which of them lay on one another, on a counter or on a key, or left the picture, for longer
/// than a blink. What lies behind a dark cover is not meant to be read, and whatever belongs to one key or counter may overlap as it likes.
/// </summary>
public sealed class TextCheck
{
    /// <summary>Frames from look to look, and for how many of them something may last: what only flies past is read before and after.</summary>
    private const int Every = 6, Blink = 42;

    /// <summary>The same for signs in the world, which the player passes: only where he stops they must be readable.</summary>
    private const int Stop = 120;

    private const float Faintest = .5f, Touching = .12f, Beyond = 3;

    /// <summary>Shares of the view: what covers all that is below, and what covers all that is behind it.</summary>
    private const float Backdrop = .7f, Card = .12f;
    private const int Dark = 90, SmallestLetters = 5;

    private readonly List<Piece> pieces = [];
    private readonly Dictionary<(SceneObject, SceneObject?), Fault> faults = [];
    private Dictionary<SceneObject, Rect> before = [], present = [];
    private long frame;

    /// <summary>Something to be read, or to be kept free.</summary>
    /// <param name="Owner">The key or counter that it belongs to, else itself.</param>
    /// <param name="IsLoose">Parts of it may be hidden: it lies in a list, or goes with a place of the world.</param>
    /// <param name="IsInWorld">Goes with a place of the world, behind what lies on the screen.</param>
    private readonly record struct Piece(SceneObject Object, SceneObject Owner, string Text, Rect Area, bool IsLoose, bool IsInWorld = false);

    private sealed class Fault
    {
        public long Seen, Since, Longest, At, Allowed;
        public string Place = "", Text = "";
    }

    /// <summary>The worst first.</summary>
    public IEnumerable<string> Faults => faults.Values.Where(static fault => fault.Longest >= fault.Allowed)
        .OrderByDescending(static fault => fault.Longest)
        .DistinctBy(static fault => fault.Place).Select(static fault => $"{fault.Text}, for {fault.Longest / 60f:0.0} s from frame {fault.At}");

    /// <returns>True when something has just become a fault: a moment for a picture.</returns>
    public bool Look(long now)
    {
        if (now % Every != 0) return false;
        (frame, bool isNew) = (now, false);
        pieces.Clear();
        foreach (var panel in Scenes.FindAll<WorldPanel>())
            foreach (var label in panel.Object.GetAllInChildren<Label>())
                if (label.Text.Length > 0 && Project(label, panel) is { Height: > SmallestLetters } area)
                    pieces.Add(new(label.Object, panel.Object, label.Text, area, IsLoose: true, IsInWorld: true));
        foreach (var canvas in Scenes.FindAll<Canvas>()
            .FindAll(static canvas => canvas.Object.Parent == null || canvas.Object.Parent.GetInParents<Canvas>() == null)
            .OrderBy(static canvas => canvas.Band).ThenBy(static canvas => canvas.SortOrder))
            Read(canvas.Object, null, 1, null, isLoose: false);

        (before, present) = (present, before);
        present.Clear();
        for (int i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            bool isText = piece.Text.Length > 0;
            if (isText && (!piece.IsLoose || piece.IsInWorld) && Leaves(piece.Area))
            {
                present[piece.Object] = piece.Area;
                if (before.TryGetValue(piece.Object, out var last) && Rests(last, piece.Area)) isNew |= Note(piece, null);
            }

            for (int j = 0; j < i; j++)
                if ((isText || pieces[j].Text.Length > 0) && AreStrangers(piece, pieces[j]) && Overlap(piece.Area, pieces[j].Area))
                    isNew |= Note(piece, pieces[j]);
        }

        return isNew;
    }

    private void Read(SceneObject node, SceneObject? owner, float alpha, Rect? window, bool isLoose, bool isInWorld = false)
    {
        if (!node.IsActive || node.Transform is not RectTransform rect) return;
        foreach (var component in node.Components)
        {
            if (component is Canvas { Enabled: false }) return;
            if (component is CanvasGroup { Enabled: true } group) alpha *= group.Alpha;
            if (component is StickTo { KeptFromEdge: null }) isLoose = isInWorld = true;
        }

        if (alpha < Faintest) return;
        if (owner == null && (node.Get<Control>() != null || node.Name.EndsWith(" Counter", StringComparison.Ordinal))
            && !IsBackdrop(rect.ScreenRect))
        {
            owner = node;
            bool isSeen = node.Get<KeyFace>() != null || node.Get<Control>() == null;
            if (isSeen && rect.ScreenRect is { Width: > 1, Height: > 1 } plate && Clip(plate, window) is { } seen)
                pieces.Add(new(node, node, "", seen, true, isInWorld));
        }

        foreach (var component in node.Components)
        {
            if (component is not Graphic { IsRunning: true } graphic || graphic.Alpha * alpha < Faintest && graphic is Label) continue;
            if (Opacity(graphic) * alpha > Dark) Cover(rect.ScreenRect);
            if (graphic is not Label { Text.Length: > 0 } label || Clip(label.ScreenText, window) is not { } area) continue;
            if (area is not { Width: > SmallestLetters, Height: > SmallestLetters }) continue;
            area = area.Grow(label.Style.OutlineWidth * label.Size * GameView.ScaleFactor / 2);
            pieces.Add(new(node, owner == null ? node : owner, label.Text, area, isLoose || window is not null, isInWorld));
        }

        if (node.Get<Mask>() is { Enabled: true }) window = Clip(rect.ScreenRect, window) ?? default(Rect);
        foreach (var child in node.Children) Read(child, owner, alpha, window, isLoose, isInWorld);
    }

    private static float Opacity(Graphic face) => face switch
    {
        Image { Sprite: null } veil => ((veil.Top ?? veil.Colour).A + (veil.Bottom ?? veil.Colour).A) / 2f,
        BackdropFace or MeadowFace or DioramaFace or PanelFace or HoleCover => face.Colour.A,
        _ => 0,
    };

    /// <summary>Where the letters of a label in the world appear.</summary>
    private static Rect Project(Label label, WorldPanel panel)
    {
        var own = label.Letters;
        var (place, low, high) = (panel.Transform.Position, new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (int i = 0; i < 4; i++)
        {
            var corner = Vector3.Transform(new Vector3(i % 2 == 0 ? own.X : own.Right, i < 2 ? own.Y : own.Top, 0), label.Transform.WorldMatrix);
            var seen = Stage.Current.CurvedScreenPoint(place + (corner - place) / WorldPanel.UnitsPerMetre);
            if (seen.Z < 0) return default;
            (low, high) = (Vector2.Min(low, new(seen.X, seen.Y)), Vector2.Max(high, new(seen.X, seen.Y)));
        }

        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>Not two layers of one thing, a badge on its key, nor the double of a counter that flies while the screen below it is
    /// covered.</summary>
    private static bool AreStrangers(in Piece upper, in Piece lower)
    {
        if (ReferenceEquals(upper.Owner, lower.Owner) || upper.Text.Length > 0 && upper.Text == lower.Text) return false;
        if (upper.IsInWorld != lower.IsInWorld) return lower.Text.Length > 0;
        if (lower.Text.Length == 0 && upper.Area is var badge && lower.Area.Contains(new(badge.X, badge.Y))
            && lower.Area.Contains(new(badge.Right, badge.Top))) return false;
        if (upper.Owner.Name == lower.Owner.Name && upper.Owner.Name.EndsWith(" Counter", StringComparison.Ordinal)) return false;
        return lower.Text.Length > 0 || !IsBadge(upper.Owner, lower.Owner);
    }

    /// <summary>What lies below a backdrop or a large card is not meant to be read.</summary>
    private void Cover(Rect area)
    {
        if (IsBackdrop(area)) pieces.Clear();
        else if (area.Width * area.Height > Card * GameView.Width * GameView.Height) pieces.RemoveAll(piece => area.Contains(piece.Area.Centre));
    }

    private static bool IsBackdrop(in Rect area) => area.Width > GameView.Width * Backdrop && area.Height > GameView.Height * Backdrop;

    private static Rect? Clip(in Rect area, Rect? window)
    {
        if (window is not { } inside) return area;
        Vector2 low = Vector2.Max(new(area.X, area.Y), new(inside.X, inside.Y)),
            high = Vector2.Min(new(area.Right, area.Top), new(inside.Right, inside.Top));
        return high.X > low.X && high.Y > low.Y ? new(low.X, low.Y, high.X - low.X, high.Y - low.Y) : null;
    }

    private static bool Rests(in Rect last, in Rect now) => MathF.Abs(last.X - now.X) < 1 && MathF.Abs(last.Y - now.Y) < 1;

    private static bool Leaves(in Rect area) =>
        area.Right > 0 && area.X < GameView.Width && area.Top > 0 && area.Y < GameView.Height
        && (area.X < -Beyond || area.Y < -Beyond || area.Right > GameView.Width + Beyond || area.Top > GameView.Height + Beyond);

    /// <summary>Such as a price on the rim of a key, when something small carries both.</summary>
    private static bool IsBadge(SceneObject upper, SceneObject key)
    {
        for (var at = upper.Parent; at != null; at = at.Parent)
            if (ReferenceEquals(at, key.Parent)) return at.Transform is RectTransform both && both.ScreenRect is var area
                && area.Width * area.Height < Card * GameView.Width * GameView.Height;
        return false;
    }

    /// <summary>Letters' boxes may touch; a share of the smaller one may not lie under the other.</summary>
    private static bool Overlap(in Rect a, in Rect b)
    {
        float wide = MathF.Min(a.Right, b.Right) - MathF.Max(a.X, b.X), high = MathF.Min(a.Top, b.Top) - MathF.Max(a.Y, b.Y);
        return wide > Beyond && high > Touching * MathF.Min(a.Height, b.Height)
            && wide * high > Touching / 4 * MathF.Min(a.Width * a.Height, b.Width * b.Height);
    }

    private bool Note(in Piece upper, in Piece? lower)
    {
        var what = (upper.Owner, lower?.Owner);
        if (!faults.TryGetValue(what, out var fault))
            faults[what] = fault = new()
            {
                Since = frame, Allowed = upper.IsInWorld || lower is { IsInWorld: true } ? Stop : Blink,
                Place = $"{upper.Owner.Path} > {lower?.Owner.Path}",
                Text = Name(upper) + (lower is { } under ? $" lies on {Name(under)}" : " leaves the picture"),
            };
        if (frame - fault.Seen > Every) fault.Since = frame;
        fault.Seen = frame;
        long lasts = frame - fault.Since;
        if (lasts <= fault.Longest) return false;
        bool isNew = fault.Longest < fault.Allowed && lasts >= fault.Allowed;
        (fault.Longest, fault.At) = (lasts, fault.Since);
        return isNew;
    }

    private static string Name(in Piece piece) => ReferenceEquals(piece.Owner, piece.Object) && piece.Text.Length > 0
        ? $"\"{piece.Text}\" ({piece.Object.Path})" : piece.Owner.Path;
}
