using Pellomar.Game.Util;

namespace Pellomar.Game.Audio;

/// <summary>Every sound of the game: effects over each other, and one piece of music at a time, which fades into the next.</summary>
public sealed class SoundManager : Component
{
    public enum Language { fr, en }

    private const float VolumeMusic = 0.15f, VolumeMusicEpic = 0.3f;

    /// <summary>With these the home, which is nearly all music, is as loud as a match. "trials sounds" measures both.</summary>
    private const float gainMusique = 2.9f, gainEffets = 0.5f;

    /// <summary>The old piece goes down to this before the new one begins.</summary>
    private const float croisement = 0.075f;

    // How much the volume changes in a second: of music that stops, and of other music, as a share of its full volume.
    private const float sortie = 0.3f, entree = 0.4f;

    private static readonly string[] airsDesArenes =
    [
        "match", "marche-du-soir", "etang", "serre", "roseraie", "bois-moussu", "ruche", "vignoble", "cabane", "epouvantail", "minuit",
        "neiges", "orage", "trone",
    ];

    private static readonly Dictionary<_IDSon, Sound?> sons = [];
    private static SoundManager? instance;
    private static _IDMusic lastMusic = _IDMusic.none;
    private static float volumeVoulu;
    private static bool enPause;

    private readonly Speaker effets = new() { Gain = gainEffets };
    private readonly Speaker musique = new() { Loops = true, Volume = 0, Gain = gainMusique };
    private _IDMusic jouee = _IDMusic.none;

    public static bool SonOn => ParamClient.Pref_Son;

    public static bool MusicOn => ParamClient.Pref_Music;

    public static Language langue => Langue?.Invoke() == "fr" ? Language.fr : Language.en;

    /// <summary>Tells the player's language.</summary>
    public static Func<string?>? Langue { get; set; }

    /// <summary>Plus a kind of pot, the sound that announces it in the player's language.</summary>
    public static int getBasePotNum() => (int)(langue == Language.fr ? _IDSon.FRFreePot : _IDSon.FreePot) - 1;

    public static SceneObject Creer()
    {
        var manager = new SoundManager();
        return new("sons") { manager.effets, manager.musique, manager };
    }

    /// <param name="StopMusic">The music is silent while it sounds.</param>
    public static void CallSound(_IDSon id, float volume = 1, bool StopMusic = false)
    {
        if (instance is null || !SonOn || GetClip(id) is not { } son) return;

        instance.effets.PlayOnce(son, volume);
        if (!StopMusic) return;

        DoPauseMusic();
        SetTimeout.Add(ReinitMusic, son.Length, unscaled: true);
    }

    public static void CallSound(UnSon CeSon, bool StopMusic = false) => CallSound(CeSon.leSon, CeSon.leVolume, StopMusic);

    /// <summary>A sound that an object makes by itself, and that ends with it. Null when nothing is heard.</summary>
    public static Speaker? CallSoundOn(SceneObject objet, UnSon son, bool boucle)
    {
        if (instance is null || !SonOn) return null;

        var source = objet.Get<Speaker>() ?? objet.With(new Speaker { Gain = gainEffets });
        source.Sound = GetClip(son.leSon);
        source.Volume = son.leVolume;
        source.Loops = boucle;
        source.Play();
        return source;
    }

    public static void StopAllSounds() => instance?.effets.Stop();

    /// <summary>Remembered while music is off, and played when it is switched on.</summary>
    public static void CallMusic(_IDMusic id, bool faded = true, bool Epic = false)
    {
        lastMusic = id;
        volumeVoulu = Epic ? VolumeMusicEpic : VolumeMusic;
        enPause = false;
        if (!faded) instance?.Commencer(volumeVoulu);
    }

    /// <summary>The music fades into silence, from which the next piece rises.</summary>
    public static void DoStopMusic()
    {
        lastMusic = _IDMusic.none;
        volumeVoulu = 0;
        enPause = false;
    }

    public static void DoPauseMusic() => enPause = true;

    public static void ReinitMusic() => enPause = false;

    /// <summary>The last piece from its beginning, as loud as the music is now.</summary>
    public static void DoReinit() => instance?.Commencer(instance.musique.Volume);

    public static _IDSon GetHitRandom() => (_IDSon)VisualRandom.Between((int)_IDSon.Hit1, (int)_IDSon.HitGromb);

    public static _IDSon GetMortRandom() => (_IDSon)VisualRandom.Between((int)_IDSon.Mort1, (int)_IDSon.MortAir);

    /// <summary>The recipe of the same name.</summary>
    public static Sound? GetClip(_IDSon id)
    {
        if (id == _IDSon.none) return null;

        if (!sons.TryGetValue(id, out var son)) sons[id] = son = Sounds.Get($"{id}");
        return son;
    }

    public static string Air(_IDMusic id) => id switch
    {
        _IDMusic.Home => "accueil",
        _IDMusic.EndGame => "derniere-minute",
        _ => airsDesArenes[id - _IDMusic.Level1],
    };

    protected override void OnCreate() => instance ??= this;

    protected override void OnDestroy()
    {
        if (instance != this) return;

        instance = null;
        DoStopMusic();
    }

    protected override void OnUpdate()
    {
        // Switched off or minimised, it stops at once and stays where it was.
        if (!MusicOn || Device.IsMinimized)
        {
            musique.Pause();
            return;
        }

        var but = enPause || lastMusic != jouee ? 0 : volumeVoulu;
        var assezBas = lastMusic == _IDMusic.none ? 0 : croisement;
        if (lastMusic != jouee && !enPause && musique.Volume <= assezBas) Commencer(musique.Volume);
        else if (musique.Volume != but)
        {
            var pas = (enPause || lastMusic == _IDMusic.none ? sortie : entree * volumeVoulu) * Time.UnscaledDelta;
            musique.Volume += Math.Clamp(but - musique.Volume, -pas, pas);
        }

        if (musique.Volume <= 0) musique.Pause();
        else musique.Resume();
    }

    private void Commencer(float volume)
    {
        jouee = lastMusic;
        musique.Sound = jouee == _IDMusic.none ? null : Sounds.Get(Air(jouee));
        musique.Volume = musique.Sound is null ? 0 : volume;
        musique.Play();
        if (!MusicOn) musique.Pause();
    }
}
