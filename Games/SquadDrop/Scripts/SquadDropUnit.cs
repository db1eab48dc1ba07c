namespace Quandrel.SquadDrop;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Somebody who fights by himself, or a base, which only stands there and must not fall. Its other files: how it fights, and what blows do to it.
/// </summary>
public sealed partial class SquadDropUnit : Component
{
    /// <summary>The table of the animator by which the arms hold a weapon.</summary>
    private const int WEAPON_LAYER = 1;
    private const float TENTH = .1f;

    public bool _playerTeam;
    public int _cost = 5;
    public float _health = 10;
    public float _damage = 1;
    public float _speed = 1;
    public float _detectionDistance = 3;
    public float _attackDistance = .5f;
    public float _attackBeginDelay = .3f;
    public float _attackCooldownDelay = 1;

    /// <summary>None: the first one below.</summary>
    public Animator? _animator;
    public bool _base;

    /// <summary>None: its own place.</summary>
    public Transform? _healtBarPoint;

    /// <summary>None: it fights hand to hand.</summary>
    public Template<SquadDropProjectile>? _projectile;
    public Transform? _projectileLaunchPoint;
    public float _projectileSpeed = 10;

    /// <summary>What takes the colour of its side.</summary>
    public MeshRenderer[] _renderers = [];

    /// <summary>Otherwise a unit that names no renderers is painted all over.</summary>
    public bool _onlyColorPredefinedRenderers;

    /// <summary>None: the dead keep their own.</summary>
    public Material? _deadMaterial;

    /// <summary>How it stands on its card: its size, its lift in tenths of a unit, its turn.</summary>
    public float _uiScale = 1;
    public float _uiYOffset;
    public Vector3 _uiRotation;

    /// <summary>A switch of the animator that puts the weapon into its hands.</summary>
    public string _weaponAnimationName = "";

    /// <summary>A trigger of the animator; none: the fists, in turn.</summary>
    public string _attackAnimationName = "";
    public float _weaponLayerWeight = 1;
    public float _moveAnimationSpeed = 1;
    public Particles[] _attackParticles = [];
    public Template? _takeDamageEffect;

    /// <summary>How near others come to its middle.</summary>
    public float _width = .3f;

    /// <summary>A base has a front: whoever strikes it does so straight before him. Half of how wide it is.</summary>
    public float _halfFront;

    private SquadDropEngine _engine = null!;
    private Coat _coat = null!;

    public bool PlayerTeam { get => _playerTeam; set => _playerTeam = value; }

    public int Cost => _cost;

    public float DetectionDistance => _detectionDistance;

    public bool Base => _base;

    public bool Dead => _dead;

    public float Health => _health;

    /// <summary>Whom it fights, or goes to; none: nobody is in sight.</summary>
    public SquadDropUnit? Target => _target;

    /// <summary>Nobody can push it aside.</summary>
    public bool IsRooted => _base || _speed <= 0;

    /// <summary>The point of its front that somebody reaches first.</summary>
    public Vector3 NearestTo(Vector3 place)
    {
        var middle = Transform.Position;
        return middle with { X = Math.Clamp(place.X, middle.X - _halfFront, middle.X + _halfFront) };
    }

    /// <summary>Gets it ready: to fight at once, or to stand on a card.</summary>
    public void Setup(bool ui)
    {
        _engine = Scenes.Find<SquadDropEngine>()!;
        if (_animator == null) _animator = Object.GetInChildren<Animator>(true);
        if (Get<Coat>() is { } coat) _coat = coat;
        else _coat = Object.AddNew<Coat>();
        if (_animator != null)
        {
            _animator.Set("Move Speed", _moveAnimationSpeed);
            _animator.SetWeight(WEAPON_LAYER, _weaponLayerWeight);
        }

        if (ui) Pose();
        else if (!_base) MainLoop(DestroyToken).Forget();
        SetUnitColor();
        if (_animator != null && _weaponAnimationName.Length > 0) _animator.Set(_weaponAnimationName, true);
    }

    /// <summary>Dresses it in the colour of its side, with a darker line around it if it has one.</summary>
    public void SetUnitColor()
    {
        var colour = _engine.GetTeamColor(_playerTeam, dead: false);
        if (_renderers.Length == 0 && !_onlyColorPredefinedRenderers) _renderers = [.. Object.GetAllInChildren<MeshRenderer>()];
        foreach (var renderer in _renderers) renderer.Colour = colour;
        _coat.OutlineColour = new(Darker(colour.R), Darker(colour.G), Darker(colour.B), Darker(colour.A));

        static byte Darker(byte part) => (byte)Math.Max(part - 128, 0);
    }

    private void Pose()
    {
        if (Get<Body>() is { } body) body.IsKinematic = true;
        _coat.OutlineWidth = 0;
        Transform.LocalScale = new(_uiScale);
        Transform.LocalPosition += new Vector3(0, _uiYOffset * TENTH, 0);
        Transform.LocalAngles += _uiRotation;
    }
}
