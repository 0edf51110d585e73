namespace EmberAndOath.Sound;

public enum FilterKind { Low, Band, High }
