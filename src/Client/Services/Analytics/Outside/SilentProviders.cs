namespace EmberAndOath.Client;

// Providers for two services that get nothing in this edition.

public sealed class ByteBrewAnalyticsProvider : AnalyticsProvider;

public sealed class FacebookAnalyticsProvider : AnalyticsProvider;
