namespace Pellomar.Engine;

/// <summary>As <see cref="SettingsStore"/>, for what nobody else may read: its file belongs to this user alone.</summary>
public sealed class SecretStore(string? path = null) : SettingsStore(path, secret: true);
