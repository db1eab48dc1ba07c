/*
 * Raises the water in each frame and, every .3 seconds, wakes rivals and works out the player's
 * place. Climbers enter themselves in Rivals or Player when they start, and call back with
 * ShowScore and GameOver. Water slows the rise through RiseSpeedMultiplier once the player has
 * touched it.
 */
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Lets the water rise, wakes the rivals that the player comes near to, and tells him how he stands.</summary>
public sealed class ClimberEngine : Component
{
    private const float FirstCheck = .1f, CheckSeconds = .3f, WakeHeight = 6, CameraHeight = 5;

    public required Transform _water;

    /// <summary>Units a second: the most, and now.</summary>
    public float _waterRiseSpeed = 2, _waterStartRiseSpeed = .1f;
    public required SceneObject _deathScreen;
    public required Label _scoreText, _placementText;
    public string _gameText = "Climbed: ";

    /// <summary>Goes up with the player.</summary>
    public required Transform _camereParent;
    public float RiseSpeedMultiplier = 1;
    public required Template<CharacterUI> CharacterUITemplate;
    public required SceneObject CharacterUICanvas;
    public List<Climber> Rivals = [];
    public Climber? Player;

    /// <summary>So far from the camera's height the water stays.</summary>
    public float WaterStopOffset;
    public required ClipPlayer _cameraAnimation;

    private float _nextCheck = FirstCheck;

    public int Placement { get; private set; } = 1;

    public void ShowScore(float metres) => _scoreText.Text = $"{_gameText}{(int)metres}m";

    public void GameOver(float height)
    {
        _deathScreen.SetActive(true);
        // The camera's clip is left out for a death at 5 or lower.
        if (height > CameraHeight) _cameraAnimation.Play();
    }

    public void ResetScene() => ArcadeVisit.Current.BeginAgain();

    /// <summary>"1st", "2nd", "3rd", and "th" for all others.</summary>
    public static string NameOf(int placement) => placement switch { 1 => "1st", 2 => "2nd", 3 => "3rd", _ => $"{placement}th" };

    protected override void OnStarted() => _deathScreen.SetActive(false);

    protected override void OnUpdate()
    {
        Rise();
        _nextCheck -= Clock.Delta;
        if (_nextCheck > 0) return;
        // Added, not set, so that the overshoot of a frame is kept: from -.01 the next check is
        // due in .29 seconds.
        _nextCheck += CheckSeconds;
        CheckClimbers();
    }

    private void Rise()
    {
        // This is the present speed, not just the first one: it grows by 1 each second, so from .1
        // it needs about 1.9 seconds to reach 2.
        if (_waterStartRiseSpeed < _waterRiseSpeed) _waterStartRiseSpeed += Clock.Delta;
        float most = _camereParent.Position.Y + WaterStopOffset;
        var place = _water.Position;
        // Past its limit the water is set to the limit itself, so it also sinks when the camera
        // does. With an offset of -20 and the camera at 30 it stops at 10.
        place.Y = place.Y < most ? place.Y + _waterStartRiseSpeed * RiseSpeedMultiplier * Clock.Delta : most;
        _water.Position = place;
    }

    private void CheckClimbers()
    {
        if (Player == null || Player.Dead) return;
        float height = Player.Character.Position.Y;
        int placement = 1;
        foreach (var rival in Rivals)
        {
            // Waking comes before counting, because Activate can kill a rival that finds no hold,
            // and the dead don't count. Two living rivals above the player make him third, awake
            // or not.
            if (!rival.Active && rival.Character.Position.Y < height + WakeHeight) rival.Activate();
            if (!rival.Dead && rival.Character.Position.Y > height) placement++;
        }

        Placement = placement;
        _placementText.Text = NameOf(placement);
    }
}
