namespace Quandrel.Application.Haptics;

/// <summary>A component of a screen that vibrates; the screen hands it the service when it runs.</summary>
public interface IHapticsGenerator
{
    void Setup(IHapticsController hapticsController);
}
