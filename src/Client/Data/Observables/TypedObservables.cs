/*
 * Closes the generic observable over the value types that records use, and ties each to a
 * converter that writes the bare value. On reading, the converter assigns to the existing
 * instance, so its listeners stay; if there is none, it creates one from the value. In a new type,
 * both type arguments of the converter must match the class and its base.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Client;

// Each type names its converter, so that records need no attributes on their members.

[JsonConverter(typeof(ObservableSerializer<ObservableInt, int>))]
public sealed class ObservableInt(int value = 0) : Observable<int>(value);

/// <summary>
/// The constructor must accept the value as its sole argument, because the converter creates
/// instances through Activator.
/// </summary>
[JsonConverter(typeof(ObservableSerializer<ObservableLong, long>))]
public sealed class ObservableLong(long value = 0) : Observable<long>(value);

[JsonConverter(typeof(ObservableSerializer<ObservableFloat, float>))]
public sealed class ObservableFloat(float value = 0) : Observable<float>(value);

[JsonConverter(typeof(ObservableSerializer<ObservableBool, bool>))]
public sealed class ObservableBool(bool value = false) : Observable<bool>(value);

/// <summary>
/// Null is a normal value here. Setting null over null still raises the event, because the setter
/// skips equal values only if the old one isn't null.
/// </summary>
[JsonConverter(typeof(ObservableSerializer<ObservableString, string?>))]
public sealed class ObservableString(string? value = null) : Observable<string?>(value);

[JsonConverter(typeof(ObservableSerializer<ObservableStoreProductType, StoreProductType>))]
public sealed class ObservableStoreProductType(StoreProductType value = default) : Observable<StoreProductType>(value);

[JsonConverter(typeof(ObservableSerializer<ObservableAvatarType, AvatarType>))]
public sealed class ObservableAvatarType(AvatarType value = default) : Observable<AvatarType>(value);

[JsonConverter(typeof(ObservableSerializer<ObservableColorType, ColorType>))]
public sealed class ObservableColorType(ColorType value = default) : Observable<ColorType>(value);

[JsonConverter(typeof(ObservableSerializer<ObservableSkinType, SkinType>))]
public sealed class ObservableSkinType(SkinType value = default) : Observable<SkinType>(value);

[JsonConverter(typeof(ObservableSerializer<ObservableFrameType, FrameType>))]
public sealed class ObservableFrameType(FrameType value = default) : Observable<FrameType>(value);

[JsonConverter(typeof(ObservableSerializer<ObservableCountry, Country>))]
public sealed class ObservableCountry(Country value = default) : Observable<Country>(value);
