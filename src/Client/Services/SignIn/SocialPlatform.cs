namespace EmberAndOath.Client;

/// <summary>A way to sign in to an account.</summary>
public enum SocialPlatform { GOOGLE_PLAY = 0, GAME_CENTER = 1, FACEBOOK = 2, GUEST = 3, APPLE = 4, STEAM = 5, EMAIL = 6, XSOLLA = 7 }
