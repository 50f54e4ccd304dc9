-- The login: who plays, on which server, and the rules to agree to.

local Servers = require "Jaxo/model/Servers"
local Notices = require "Jaxo/model/Notices"
local Language = require "service/Language"

local T = Language.Text

local dialog = {}
Zub_LoginCtrl = dialog

local Agreed = "login.agreed"
local Patience = 15 -- seconds for each step of a server until it counts as away, as on the way back into a running game
local Known, LetIn, Told = 1, 2, 3 -- steps: the login server knows the player, the game server lets them in and tells everything

Language.Start()

local waiting -- the timer that runs while a server is asked
local reached -- its last step

CmdHandler.On(1, 4, "stServerReturnLoginSuccessCmd", function() dialog.Reach(Known) end)

function dialog.GetPanelName() return "denglu/Zub_Login", "zub_login" end

function dialog.Awake(lb)
  lb:AddClick(dialog.enter, dialog.Enter)
  lb:AddClick(dialog.account, dialog.ChangeAccount)
  lb:AddClick(dialog.server, function() UIController.Open("denglu/Servers", dialog.TurnToServer) end)
  lb:AddClick(dialog.notice, function() UIController.Open("letters/Letter", Notices.Get("news")) end)
  lb:AddClick(dialog.read, function() UIController.Open("letters/Letter", Notices.Get("rules")) end)
  lb:AddClick(dialog.agree, function() dialog.agreed.On = not dialog.agreed.On end)
  dialog.agreed.Changed:Add(dialog.RememberAgreed)
end

function dialog.OnCreate()
  dialog.Hears("sdk.login.success", dialog.ShowAccount)
  dialog.Hears("ui.start.login", dialog.Wait)
  dialog.Hears("sdk.handle.failed", dialog.FindAway)
  dialog.Hears("login.return.failed", dialog.StopWaiting)
  dialog.Hears("uilayer.show.createrole", dialog.AskForName)
  dialog.Hears("socket.server.connect.success", dialog.BeLetIn)
  dialog.Hears("end.of.init.user.data", dialog.AwaitIsland)
  dialog.agreed.On = zub.ZubPlayerPrefs.GetInt(Agreed) == 1
  dialog.ShowServer()
  dialog.ShowAccount()
  dialog.SignIn()
end

function dialog.OnClose() dialog.StopWaiting() end

function dialog.OnFocus() dialog.ShowWaiting() end

--- Lets the publisher ask who plays; nothing happens when that is known.
function dialog.SignIn() Messenger.Broadcast("do.lua.request.login") end

--- Whoever is signed in signs out first, which begins the game anew.
function dialog.ChangeAccount()
  if LuaUtil.SdkIsLogined() then Messenger.Broadcast("switch.accout", true) else dialog.SignIn() end
end

function dialog.ShowAccount(account)
  dialog.accountName.text = LuaUtil.AsTyped(account or Account.name or T("点此登录"))
end

function dialog.ShowServer()
  local server = Servers.Chosen()
  dialog.serverName.text = T(server.name)
  dialog.serverState.Color = Servers.ColourOf(server)
end

--- Who chooses while a server is asked enters the chosen one instead.
function dialog.TurnToServer()
  dialog.ShowServer()
  if not waiting or reached == Told then return end
  dialog.StopWaiting()
  dialog.Enter()
end

function dialog.RememberAgreed(isOn) zub.ZubPlayerPrefs.SetInt(Agreed, isOn and 1 or 0) end

function dialog.Enter()
  if waiting then return end
  if not dialog.agreed.On then return MessageBox.ShowLableTips(T("请先阅读并同意《灯屿守则》")) end
  Account.Enter(Servers.Chosen())
end

--- From here on the server is asked. Before that the player may have to sign in, which takes as long as they like.
function dialog.Wait()
  if waiting then return end
  waiting, reached = Timer.new(dialog.GiveUp, Patience), 0
  dialog.ShowWaiting()
end

--- A slow server that goes on is not away. One that is lost and begins again gets no more time for the same steps.
function dialog.Reach(step)
  if not waiting or step <= reached then return end
  waiting:stop()
  waiting, reached = Timer.new(dialog.GiveUp, Patience), step
end

function dialog.BeLetIn() dialog.Reach(LetIn) end

function dialog.ShowWaiting() dialog.enterLabel.text = T(waiting and "正在靠岸……" or "开始守灯") end

--- What the server says after that leads nowhere: the player may have turned to another one.
function dialog.GiveUp()
  dialog.StopWaiting()
  Account.Stop()
  Messenger.Broadcast("net.closesocket")
  UIController.Close("denglu/NewKeeper") -- which may still be on its way
  MessageBox.ShowLableTips(T("海湾没有回应，请稍后再试"))
end

--- Nobody listens at the server's address. Further on, the client itself tries again.
function dialog.FindAway()
  if waiting and reached == 0 then dialog.GiveUp() end
end

--- The server has told everything. The island may take longer, and is asked for again in case it got lost.
function dialog.AwaitIsland()
  if not waiting then return end
  waiting:stop()
  waiting, reached = Timer.new(UIController.EnterGame, Patience, -1), Told
end

function dialog.StopWaiting()
  dialog.EndTimer()
  dialog.ShowWaiting()
end

--- The button says the same until the login is seen again.
function dialog.EndTimer()
  if waiting then waiting:stop() end
  waiting = nil
end

--- A new account has no keeper yet. Who lost the server over their name keeps what they have typed. The answer keeps the
--- client from choosing a name itself.
function dialog.AskForName(isNew)
  if isNew and not UIController.IsOpen("new_keeper") then UIController.Open("denglu/NewKeeper", dialog.EndTimer) else dialog.StopWaiting() end
  return true
end
