namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.ChestSlotItems.UI;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Makes a sign in the scene smaller as it gets near a key of the display or an open bubble, which would cover it, and leaves it out before it
/// is too small, unless it has to stay.
/// </summary>
internal sealed class ClearOfKeys : Component
{
    private const float TopBar = 150, Gap = 14, Least = .45f, SharePerSecond = 12;

    /// <summary>The share of the picture at its foot where a way sign would lie among keys, with its goal cut off below it.</summary>
    private const float Foot = .24f;

    /// <summary>Where the player's face is, and how far from it a way sign keeps, in shares of its own radius.</summary>
    private const float FaceHeight = 1.1f, FaceRoom = 1.5f;

    private MainButtonsUIRoot? display;
    private ChestSlotItemsUIRoot? bubbles;
    private PlayerCharacterEngine? player;
    private float size;

    /// <summary>Half of what it takes of the scene.</summary>
    public required float Radius { get; init; }

    /// <summary>Whether it is no use in part: then it keeps clear of the sides of the view and of the counters, too.</summary>
    public bool IsWhole { get; init; }

    protected override void OnEnabled() => Transform.LocalScale = new(size = 0);

    protected override void OnLateUpdate()
    {
        if (IsForWalkers && player == null) player = Scenes.Find<PlayerCharacterEngine>();
        float share = StandsBack || player != null && player.IsResting ? 0 : ShareAt(Transform.Position);
        size += ((share >= Least ? share : Stays ? Least : 0) - size) * Clock.Share(SharePerSecond);
        Transform.LocalScale = new(size < .01f ? 0 : size);
    }

    private bool IsBeforeFace(Vector2 middle, float radius)
    {
        if (player == null) return false;
        var face = Stage.Current.CurvedScreenPoint(player.GetCharacterPosition() + Vector3.UnitY * FaceHeight);
        return Vector2.Distance(middle, new(face.X, face.Y)) < radius * FaceRoom;
    }

    /// <summary>However near a key is, something of it stays to be seen.</summary>
    public bool Stays { get; init; }

    /// <summary>Whether it leads somewhere: who sits down stays, and is seen from near by.</summary>
    public bool IsForWalkers { get; init; }

    /// <summary>While another sign says more in the same place.</summary>
    public bool StandsBack { get; set; }

    /// <summary>How large it could be at a place, 0..1.</summary>
    public float ShareAt(Vector3 place)
    {
        if (display == null) display = Scenes.Find<MainButtonsUIRoot>();
        if (bubbles == null) bubbles = Scenes.Find<ChestSlotItemsUIRoot>();
        var camera = OutputCamera.Main;
        if (display == null || camera == null) return 1;
        Vector3 centre = Stage.Current.CurvedScreenPoint(place), edge = Stage.Current.CurvedScreenPoint(place + camera.Transform.Right * Radius);
        Vector2 middle = new(centre.X, centre.Y);
        float radius = Vector2.Distance(middle, new(edge.X, edge.Y)), room = radius;
        foreach (var key in display._leftButtons) Leave(key);
        foreach (var key in display._rightButtons) Leave(key);
        if (bubbles != null)
            foreach (var bubble in bubbles.OpenBubble) Leave(bubble);
        if (IsForWalkers && (middle.Y < GameView.Height * Foot || IsBeforeFace(middle, radius))) return 0;
        if (IsWhole)
        {
            float below = GameView.Height - TopBar * GameView.ScaleFactor - middle.Y;
            room = Math.Clamp(Math.Min(Math.Min(below, middle.Y), Math.Min(middle.X, GameView.Width - middle.X)), 0, room);
        }

        return radius > 0 ? room / radius : 1;

        void Leave(RectTransform key)
        {
            if (!key.Object.IsActive) return;
            var rect = key.ScreenRect;
            Vector2 nearest = new(Math.Clamp(middle.X, rect.X, rect.Right), Math.Clamp(middle.Y, rect.Y, rect.Top));
            room = Math.Clamp(Vector2.Distance(middle, nearest) - Gap * GameView.ScaleFactor, 0, room);
        }
    }
}
