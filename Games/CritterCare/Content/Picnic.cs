namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// As soon as all is quiet and the player stands, he sits down on a blanket with his pets, puts his arms round them and brushes them; there is
/// something to eat, too. When he goes on, or a fight begins, it is packed up at once; it stays so until
/// the last boar of the herd has gone.
/// </summary>
internal sealed class Picnic : Component
{
    private const float Patience = .1f, Still = .3f, Unpacks = .3f, Packs = .15f;

    /// <summary>How far from the middle of the blanket nothing grows through it.</summary>
    private const float HalfWide = 1.6f, HalfDeep = 1.6f;

    /// <summary>
    /// Degrees by which his arms stand off and reach forward, out of the shade of his head and below the pets' faces, and by which they go up and
    /// down while he strokes; how often a second.
    /// </summary>
    private const float Embrace = 62, Forward = 48, Stroke = 10, Strokes = 1.1f;

    /// <summary>From the player.</summary>
    private static readonly Vector3 Place = new(0, .05f, -1.5f);

    private readonly SceneObject _blanket = new("Blanket", scale: 0) { Provisions.Blanket.Drawn() };
    private readonly SceneObject _brush = new("Brush", active: false) { Provisions.Brush.Drawn() };
    private Vector3 _before;
    private float _stoodFor;
    private bool _isOn, _isHerdRoused;
    private SceneObject? _left, _right;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    /// <summary>Whether a flower would grow through the blanket.</summary>
    public bool Covers(Vector3 root) =>
        _isOn && MathF.Abs(root.X - _blanket.Transform.Position.X) < HalfWide && MathF.Abs(root.Z - _blanket.Transform.Position.Z) < HalfDeep;

    protected override void OnCreated()
    {
        Object.Add(_blanket);
        Object.Add(_brush);
    }

    protected override void OnUpdate()
    {
        _stoodFor = Vector3.Distance(_before, Walker.Position) < Still * Clock.Delta ? _stoodFor + Clock.Delta : 0;
        _before = Walker.Position;
        _isHerdRoused = Field.Boars.Count > 0 && (_isHerdRoused || Field.Pets.Exists(Pack.IsFighting));
        bool isOn = _stoodFor > Patience && !_isHerdRoused;
        if (isOn == _isOn) return;
        _isOn = isOn;
        var visuals = Walker.Object.Require<PlayerCharacterVisuals>();
        if (_isOn) visuals.AnimStartSitting();
        else visuals.AnimStopSitting();
        _brush.SetActive(_isOn);
        _blanket.Transform.KillTweens();
        if (_isOn) _blanket.Transform.Position = Walker.Position + Place;
        _blanket.Transform.TweenScale(_isOn ? 1 : 0, _isOn ? Unpacks : Packs).Ease(_isOn ? Ease.OutBack : Ease.Linear);
    }

    /// <summary>After the clips, which have his hands in his lap.</summary>
    protected override void OnLateUpdate()
    {
        if (!_isOn || !FindArms()) return;
        float stroke = MathF.Sin(Clock.Time * Strokes * MathF.Tau) * Stroke;
        _left!.Transform.LocalAngles = new(-Forward, 0, -Embrace - stroke);
        _right!.Transform.LocalAngles = new(-Forward, 0, Embrace - stroke);
        var hand = _right.Find("Slot.R")!.Transform;
        (_brush.Transform.Position, _brush.Transform.Rotation) = (hand.Position, Quaternion.Identity);
    }

    /// <summary>Whoever changes his clothes gets a new body.</summary>
    private bool FindArms()
    {
        if (_right != null && _right.IsActive) return true;
        (_left, _right) = (Walker.Object.FindDeep("Arm.L"), Walker.Object.FindDeep("Arm.R"));
        return _left != null && _right != null;
    }
}
