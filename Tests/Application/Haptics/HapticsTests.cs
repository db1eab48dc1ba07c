/*
 * Checks that feedback asked of a generator or a button reaches the device only when a controller
 * has been set up and haptics are enabled. The nested Device records each strength it is told to
 * play, and that list is what the tests compare.
 */
namespace Quandrel.Tests.Application.Haptics;

using Quandrel.Application.Haptics;
using Quandrel.Runtime;
using Xunit;

public sealed class HapticsTests
{
    [Fact]
    public void The_device_vibrates_only_while_the_settings_allow_it()
    {
        var device = new Device();
        var haptics = new HapticsController(device);
        var generator = new HapticsGeneratorBehaviour();
        // Without a controller the call does nothing, and after Setup it still does nothing until
        // haptics are enabled; the two early heavy calls are therefore missing from the list.
        generator.HeavyFeedback();
        generator.Setup(haptics);
        generator.HeavyFeedback();
        haptics.SetHapticsEnabled(true);
        generator.HeavyFeedback();
        generator.LightFeedback();
        generator.MediumFeedback();
        haptics.SetHapticsEnabled(false);
        generator.LightFeedback();
        Assert.Equal([HapticsStrength.Heavy, HapticsStrength.Light, HapticsStrength.Medium], device.Played);
    }

    [Fact]
    public void A_button_vibrates_as_strongly_as_authored()
    {
        using var world = new World();
        var device = new Device();
        var haptics = new HapticsController(device);
        haptics.SetHapticsEnabled(true);
        var button = new Button();
        var vibration = new HapticsButtonBehaviour { _type = HapticsButtonBehaviour.Type.Medium };
        var generator = new HapticsGeneratorBehaviour();
        Scenes.Active.Add(new SceneObject("Button", new RectTransform()) { button, vibration, generator });
        // A vibration without a button beside it must do no harm: the single log entry expected
        // below comes from the unsupported type.
        Scenes.Active.Add(new SceneObject("No button") { new HapticsButtonBehaviour() });
        generator.Setup(haptics);
        button.Click();
        // 7 is outside the authored types, so the second click leaves a warning and plays nothing.
        vibration._type = (HapticsButtonBehaviour.Type)7;
        button.Click();
        Assert.Equal([HapticsStrength.Medium], device.Played);
        Assert.Equal(new LogEntry(LogLevel.Warning, "HapticsButtonBehaviour: Not supported type: 7"), Assert.Single(world.Log.Entries));
    }

    private sealed class Device : IHapticsDevice
    {
        public List<HapticsStrength> Played { get; } = [];

        public void Play(HapticsStrength strength) => Played.Add(strength);
    }
}
