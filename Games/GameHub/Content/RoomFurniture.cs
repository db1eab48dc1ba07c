namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Art;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Runtime;
using Quandrel.Utils;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>
/// Furnishes a room for the game that stands there. When that leaves, its things stay behind in the dark until another game brings its
/// own.
/// </summary>
internal sealed class RoomFurniture : Component
{
    /// <summary>What the room has as long as no game has brought anything, and always at a friend's.</summary>
    public required RoomStyle _usual;

    /// <summary>-1 is left of the hallway, 1 right of it.</summary>
    public required int _side;

    public required SceneObject _container;
    public required List<VisitorSeatBehaviour> _seats;
    public required Transform _entry, _sparks;

    private static readonly ParticleStyle Confetti = new()
    {
        Mesh = Treasure.Confetti[0], Colours = [Palette.Yellow, Palette.Pink, Palette.Blue, Palette.Mint], Size = .2f, Speed = 7, Spread = 50,
        Radius = 1, Gravity = 9, Drag = 1, Life = 1.4f,
    };

    private RoomStyle? _style;
    private SceneObject? _things, _host;
    private Image? _screen;

    /// <param name="isFriends">He has furnished it as he likes, whatever is played there.</param>
    public void Suit(Option<GameId> game, bool isFriends)
    {
        var style = _style ?? _usual;
        bool isSurprise = _style is not null && game.HasValue;
        if (!isFriends)
            foreach (var id in game) style = RoomStyle.Of(id);
        bool isNew = style != _style;
        if (isNew) Furnish(style);
        foreach (var id in game)
            if (_screen != null) _screen.Sprite = PictureOf(id);
        if (isSurprise) Celebrate();
        if (isNew || _host!.ActiveSelf != game.HasValue) Settle(game.HasValue);
        foreach (var toy in _things!.GetAllInChildren<ClipPlayer>(includeInactive: true)) toy.Enabled = game.HasValue;
    }

    private void Furnish(RoomStyle style)
    {
        if (_things != null)
        {
            _things.SetActive(false);
            _things.Destroy();
        }

        _style = style;
        var look = new SceneObject("Look") { style.Furniture.Drawn(), style.Toy() };
        look.Transform.LocalScale = new(-_side, 1, 1);
        _things = new(style.Name) { look };
        foreach (var (x, z, wide, deep) in style.Solids) _things.Add(Solid(-_side * x, z, wide, deep));
        _screen = null;
        if (style.Screen is { } screen)
        {
            _screen = new();
            _things.Add(WorldPanel.With(
                "Screen", _screen, new(RoomMeshes.ScreenSize, RoomMeshes.ScreenSize), Here(screen.X, screen.Y, screen.Z),
                new(RoomMeshes.ScreenTilt, 0, 0),
                facesCamera: false));
        }

        _host = RoomHost.Create(style, _side);
        _things.Add(_host);
        _container.Add(_things);
        foreach (var (seat, (x, y, z, heading)) in _seats.Zip(style.Seats))
        {
            seat._visitorSlotTransform.LocalPosition = Here(x, y, z);
            seat._visitorSlotTransform.LocalAngles = new(0, -_side * heading, 0);
        }

        _entry.LocalPosition = Here(style.Entry.X, style.Entry.Y, style.Entry.Z);
        _sparks.LocalPosition = _entry.LocalPosition + new Vector3(0, .6f, 0);
    }

    /// <summary>Guests walk around all that stands here, and around who runs the game as long as there is one.</summary>
    private void Settle(bool hasHost)
    {
        _host!.SetActive(hasHost);
        foreach (var ground in Scenes.FindAll<WalkGround>()) ground.Refresh();
    }

    private void Celebrate()
    {
        _things!.Transform.CompleteTweens();
        _things.Transform.TweenScale(1, .5f).From(new Vector3(.7f)).Ease(Ease.OutBack);
        _container.Add(new SceneObject("Confetti", position: new(0, .4f, 0)) { new Particles { Style = Confetti, Burst = 60, IsPassing = true } });
    }

    /// <summary>Every game has an icon of its own name.</summary>
    private static Sprite? PictureOf(GameId game)
    {
        foreach (string id in game.Value)
            foreach (string icon in Icons.Sheet.Names)
                if (icon.Equals(id, StringComparison.OrdinalIgnoreCase)) return new(icon);
        return null;
    }

    /// <summary>What is told for the left side stands mirrored on the right.</summary>
    private Vector3 Here(float x, float y, float z) => new(-_side * x, y, z);
}
