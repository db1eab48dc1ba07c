/*
 * Carries the racers and the camera controller to the tag screen, which reads them when it is set
 * up.
 */
namespace Quandrel.SplashChute.UI;

using Quandrel.Application.UI;
using Quandrel.Shared.Camera;

/// <summary>Names and places over all racers.</summary>
public sealed class NameTagUIHandle(IEnumerable<Slider> sliders, ICameraController cameraController) : UIHandle
{
    public override string AddressableKey => "SplashChute/NameTagUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>
    /// Gone through when the screen opens, so the racers have to be registered by then.
    /// </summary>
    public IEnumerable<Slider> Sliders { get; } = sliders;

    public ICameraController CameraController { get; } = cameraController;
}
