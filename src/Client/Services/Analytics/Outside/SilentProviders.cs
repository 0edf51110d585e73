namespace EmberAndOath.Client;

// Two services that have their place among the providers, and are sent nothing in this edition.

public sealed class ByteBrewAnalyticsProvider : AnalyticsProvider;

public sealed class FacebookAnalyticsProvider : AnalyticsProvider;
