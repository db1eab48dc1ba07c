/*
 * Runs a test scene for two fighters. At the start each fighter gets the other as opponent and a
 * row of labelled signs is set up along the road; after that OnUpdate turns keys into punches and
 * kicks. A kick key only starts the clip: the fighter later calls back for the cameras and for
 * LaunchCharacter, which reads the launch settings as they stand at that moment.
 */
namespace Quandrel.TitanDash.Cheats;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// Lets two fighters loose on each other by keys: D and F punch, E and G kick (E by physics from then on), 1 to 9 and 0 kick 10 to 100 far.
/// </summary>
public sealed class AnimationTestManager : Component
{
    private const int Signs = 100, PerDigit = 10;

    public required CharacterAnimation _playerCharacter, _enemyCharacter;
    public Vector3 _launchForce, _launchTorque, _flyEndForce, _flyEndTorque;
    public required VirtualCamera _figthCamera, _kickCamera, _flyCamera;
    public bool _physicsLanch;
    public float _flyDistance = 15, _flyHeigfht = .5f, _flyTime = 1;

    /// <summary>Its root carries a <see cref="Label"/> somewhere below.</summary>
    public required Template _distanceTextTemplate;

    public void SetKickCamera() => SetCamera(_kickCamera);

    public void SetFlyCamera() => SetCamera(_flyCamera);

    public void LaunchCharacter()
    {
        if (_physicsLanch) _enemyCharacter.LaunchRigitbody(_launchForce, _launchTorque);
        else _enemyCharacter.Flyback(_flyDistance, _flyHeigfht, _flyTime, _flyEndForce, _flyEndTorque);
    }

    protected override void OnStarted()
    {
        _playerCharacter.Setup(_enemyCharacter, this);
        _enemyCharacter.Setup(_playerCharacter, this);
        SetCamera(_figthCamera);
        for (int i = 0; i < Signs; i++)
        {
            var sign = _distanceTextTemplate.Create(Object);
            // Signs stand two units apart and each adds a tenth: sign 10 is 20 units out and reads
            // X2.0.
            sign.Transform.Position += new Vector3(0, 0, 2 * i);
            var label = sign.GetAllInChildren<Label>()[0];
            // Runs from 0 to .99, so red rises along the road while green falls.
            float share = i / (float)Signs;
            (label.Text, label.Colour) = (
                "X" + (1 + .1 * i).ToString("0.0", System.Globalization.CultureInfo.InvariantCulture),
                Rgba.FromFloats(share + .5f, 1.5f - share, .5f));
        }
    }

    protected override void OnUpdate()
    {
        if (Input.IsPressed(Key.D)) _playerCharacter.AnimatePunch();
        if (Input.IsPressed(Key.F)) _enemyCharacter.AnimatePunch();
        if (Input.IsPressed(Key.G)) _enemyCharacter.FinalKick();
        if (Input.IsPressed(Key.E))
        {
            _physicsLanch = true;
            _playerCharacter.FinalKick();
        }

        for (int digit = 0; digit <= 9; digit++)
        {
            if (!Input.IsPressed(Key.D0 + digit)) continue;
            // Written before the kick, because LaunchCharacter reads it once the clip gets that
            // far. Key 3 gives 30, key 0 gives 100. Adding the digit to Key.D0 needs the digit
            // keys to follow one another in the enum.
            _flyDistance = (digit == 0 ? 10 : digit) * PerDigit;
            _playerCharacter.FinalKick();
        }
    }

    private void SetCamera(VirtualCamera chosen)
    {
        // The other two go back to 0, so no earlier choice can compete with the new one.
        foreach (var camera in (ReadOnlySpan<VirtualCamera>)[_figthCamera, _kickCamera, _flyCamera]) camera.Priority = camera == chosen ? 1 : 0;
    }
}
