namespace Quandrel.Tests.Application.Haptics;

using Quandrel.Application.Haptics;
using Xunit;

public sealed class HapticsTests
{
    [Fact]
    public void The_device_vibrates_only_while_the_settings_allow_it()
    {
        var device = new Device();
        var haptics = new HapticsController(device);
        var generator = new HapticsGeneratorBehaviour();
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

    private sealed class Device : IHapticsDevice
    {
        public List<HapticsStrength> Played { get; } = [];

        public void Play(HapticsStrength strength) => Played.Add(strength);
    }
}
