/*
 * Maps a provider and an identity to a user's id, storing a digest of the identity instead of its
 * text. SignIn calls Find before Add to keep an identity from getting two owners, because Add
 * itself doesn't look for duplicates. Remove drops a user's entries for one provider or for all.
 */
using System.Security.Cryptography;

namespace EmberAndOath.Server;

/// <summary>The identities with which users sign in. A guest's identity is as secret as a password, so only digests are kept.</summary>
public sealed class Identities
{
    public List<Identity> all = [];

    public Identity? Find(Provider provider, string identity)
    {
        string digest = Sessions.Digest(identity);
        return all.Find(known => known.provider == provider.Name && known.digest == digest);
    }

    public void Add(Provider provider, string identity, long userId, string? password)
    {
        var added = new Identity { provider = provider.Name, digest = Sessions.Digest(identity), userId = userId };
        // The password must not be null here; SignIn's callers check that for e-mail. Other
        // providers leave the hash null.
        if (provider.HasPassword)
            added.Protect(password!);
        all.Add(added);
    }

    /// <param name="provider">Null for all providers.</param>
    public void Remove(long userId, Provider? provider = null) =>
        all.RemoveAll(known => known.userId == userId && (provider == null || known.provider == provider.Name));
}

public sealed class Identity
{
    private const int ROUNDS = 100_000;

    public string provider = "", digest = "";
    public long userId;
    /// <summary>
    /// Both stay null until Protect sets them together, and Hash needs the salt.
    /// </summary>
    public byte[]? salt, passwordHash;

    public void Protect(string password)
    {
        salt = RandomNumberGenerator.GetBytes(16);
        passwordHash = Hash(password);
    }

    /// <summary>
    /// Without a stored hash, Accepts is true whatever the password.
    /// </summary>
    public bool Accepts(string? password) => passwordHash == null || CryptographicOperations.FixedTimeEquals(passwordHash, Hash(password ?? ""));

    private byte[] Hash(string password) => Rfc2898DeriveBytes.Pbkdf2(password, salt!, ROUNDS, HashAlgorithmName.SHA256, 32);
}
