/*
 * Checks who owns a loaded asset and when it goes away. The tests load one lamp reference several
 * times, dispose the holders one after another and look at whether Asset still has a value. The
 * asset must last until its last holder is disposed, also when a holder could not offer it as the
 * wanted type.
 */
namespace Quandrel.Tests.Application.AddressableResources;

using Quandrel.AddressableResources;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class DisposableAssetTests : IDisposable
{
    private readonly World world = new();
    private readonly AssetReference<Template> lamp = new(() => new(() => new SceneObject("Lamp") { new Light() }));

    public void Dispose() => world.Dispose();

    private interface ILight;

    private sealed class Light : Component, ILight;

    [Fact]
    public void Each_holder_releases_its_own_load()
    {
        var (first, second) = (lamp.LoadSceneObjectAsTask(default).Result, lamp.LoadSceneObjectAsTask(default).Result);
        first.Dispose();
        // Disposing the same holder again must not count as a second release, or the asset would
        // vanish under the second holder.
        first.Dispose();
        Assert.Equal(first.Asset, second.Asset);
        Assert.True(second.Asset.HasValue);
        second.Dispose();
        Assert.False(first.Asset.HasValue || second.Asset.HasValue);
    }

    [Fact]
    public void What_is_not_as_wanted_is_absent_but_still_released()
    {
        var light = lamp.LoadSceneObjectAsTask<ILight>(default).Result;
        // A Template is not IFormattable, so Asset is absent, yet this holder still has a load of
        // its own to give back.
        var number = lamp.LoadAssetAsTask<Template, IFormattable>(default).Result;
        var plain = lamp.LoadSceneObjectAsTask(default).Result;
        Assert.Equal((true, false), (light.Asset.HasValue, number.Asset.HasValue));
        light.Dispose();
        number.Dispose();
        Assert.True(plain.Asset.HasValue);
        plain.Dispose();
        Assert.False(plain.Asset.HasValue);
    }

    [Fact]
    public void Failures_and_cancellations_reach_who_awaits()
    {
        // The task wraps its failure in an AggregateException, hence the look at InnerException.
        Assert.IsType<InvalidKeyException>(new AssetReference<Template>("Nowhere").LoadAssetAsTask(default).Exception!.InnerException);
        Assert.True(lamp.LoadAssetAsTask(new CancellationToken(true)).IsCanceled);
    }

    [Fact]
    public void A_template_handle_destroys_what_it_built()
    {
        using var handle = new AddressableTemplateHandle<Light>(lamp);
        // Nothing has been built yet; this early Dispose must leave the handle able to
        // instantiate.
        handle.Dispose();
        var light = handle.Instantiate(default).Result.GetOrElse(null);
        Assert.True(light!.IsRunning);
        handle.Dispose();
        world.Step();
        // The variable still holds its reference, so this relies on the component's own equality,
        // which counts a destroyed one as null.
        Assert.True(light == null);
    }
}
