/*
 * Maps the service types to what the context hands out for them, so that ProjectRoot, which builds
 * and starts this context, can take them out one by one with Get.
 */
using Engine;
using zub.game;
using zub.game.service;
using zub.game.wordfilter;
using zub.ui;
using zub.util;

namespace zub;

/// <summary>Binds the services that live as long as one start of the game.</summary>
public sealed class MyContext(object view, bool manualStart) : Context(view, manualStart)
{
    protected override void mapBindings()
    {
        Binder.Bind<IDataRepository>().To<DataRepository>();
        Binder.Bind<IWordFilter>().To<WordFilter>();
        Binder.Bind<ServerHandler>().To<ServerHandler>();
        Binder.Bind<LoginHandler>().To<LoginHandler>();
        Binder.Bind<IUILayer>().To<UILayer>();
        Binder.Bind<UIController>().To<UIController>();
        Binder.Bind<WanderingHeroes>().To<WanderingHeroes>();
        // Bound to the existing instance: ProjectRoot also uses AudioManager.Instance directly,
        // and both ways must lead to the same object.
        Binder.Bind<AudioManager>().ToValue(AudioManager.Instance);
        Binder.Bind<BattleController>().To<BattleController>();
        Binder.Bind<PlayerShareController>().To<PlayerShareController>();
        Binder.Bind<PlayerController>().ToValue(PlayerController.Instance);
    }
}
