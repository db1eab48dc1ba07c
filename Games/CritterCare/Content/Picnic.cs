namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// As soon as all is quiet and the player stands, he sits down on a blanket among his pets; there is something to eat, too. When he goes on, or a
/// fight begins, it is packed up at once; it stays so until the last boar of the herd has gone.
/// </summary>
internal sealed class Picnic : Component
{
    private const float Patience = .1f, Still = .3f, Unpacks = .3f, Packs = .15f;

    /// <summary>How far from the middle of the blanket nothing grows through it.</summary>
    private const float HalfWide = 1.6f, HalfDeep = 1.6f;

    /// <summary>From the player.</summary>
    private static readonly Vector3 Place = new(0, .05f, -1.5f);

    private readonly SceneObject _blanket = new("Blanket", scale: 0) { Provisions.Blanket.Drawn() };
    private Vector3 _before;
    private float _stoodFor;
    private bool _isOn, _isHerdRoused;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    /// <summary>Whether a flower would grow through the blanket.</summary>
    public bool Covers(Vector3 root) =>
        _isOn && MathF.Abs(root.X - _blanket.Transform.Position.X) < HalfWide && MathF.Abs(root.Z - _blanket.Transform.Position.Z) < HalfDeep;

    protected override void OnCreated() => Object.Add(_blanket);

    protected override void OnUpdate()
    {
        _stoodFor = Vector3.Distance(_before, Walker.Position) < Still * Clock.Delta ? _stoodFor + Clock.Delta : 0;
        _before = Walker.Position;
        _isHerdRoused = Field.Boars.Count > 0 && (_isHerdRoused || Field.Pets.Exists(static pet => pet.IsFighting));
        bool isOn = _stoodFor > Patience && !_isHerdRoused;
        if (isOn == _isOn) return;
        _isOn = isOn;
        var visuals = Walker.Object.Require<PlayerCharacterVisuals>();
        if (_isOn) visuals.AnimStartSitting();
        else visuals.AnimStopSitting();
        _blanket.Transform.KillTweens();
        if (_isOn) _blanket.Transform.Position = Walker.Position + Place;
        _blanket.Transform.TweenScale(_isOn ? 1 : 0, _isOn ? Unpacks : Packs).Ease(_isOn ? Ease.OutBack : Ease.Linear);
    }
}
